import { ref } from 'vue'
import { type Choice, offer } from '@/common/handBack'
import type { StoreGoods } from '@/common/net/records/item'
import type { BookedService } from '@/common/net/records/order'
import type { CompanyUser } from '@/common/net/records/staff'
import { openPage, type Query } from '@/shell'
import { checkDate } from './halfHours'
import { priced } from './priced'

/** What a booking order is about: the service item, when, and who serves. */
export function useBookedService(isTooSoon: (time: string) => string | false = checkDate) {
  const selectProject = ref<Choice<StoreGoods>>({})
  const selectTech = ref<Choice<Pick<CompanyUser, 'id' | 'name'>>>({})
  /** "2026-12-22 14:30" */
  const bookingTime = ref('')
  offer({
    selectProject(service) {
      selectProject.value = service
    },
    selectTech(technician) {
      selectTech.value = technician
    },
  })
  const when = () => {
    const [bookDate = '', bookTime = ''] = bookingTime.value.split(' ')
    return { bookDate, bookTime }
  }

  return {
    selectProject,
    selectTech,
    bookingTime,
    when,
    text: () => priced(selectProject.value.goodsName, selectProject.value.price),
    toChooseProject: (store?: Query) =>
      openPage('pages/serverOrder/chooseServerProject/chooseServerProject', {
        projectId: selectProject.value.id,
        ...store,
      }),
    checks: {
      service: () => !selectProject.value.id && '请选择服务项目',
      time: () => (bookingTime.value ? isTooSoon(bookingTime.value) : '请选择预约时间'),
    },
    body: (): BookedService => ({
      ...when(),
      orderType: 'booking',
      goodsId: selectProject.value.goodsId!,
      techId: selectTech.value.id,
    }),
    clear() {
      selectProject.value = {}
      selectTech.value = {}
    },
  }
}
