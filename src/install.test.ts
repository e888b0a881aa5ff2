import { expect, test } from 'vitest'
import { defineComponent, h } from 'vue'
import { openHolder } from '#demo/kit/holder'

test('every page can call what is shared by its name, and a name of its own wins', async () => {
  const page = await openHolder(
    defineComponent({
      setup: () => ({ getProjectCardType: () => '自己的' }),
      render() {
        const texts = [
          this.commonToThousands(1234.5),
          this.$day('2026-12-22').format('M月D日'),
          this.validPermissions('singStoreHomeShow'),
          this.PermissionsHandler.appAdminHomeShow(),
          this.getProjectCardType('time'),
        ]
        return h('p', texts.join(' '))
      },
    }),
  )
  expect(page.text).toBe('1,234.50 12月22日 true false 自己的')
})
