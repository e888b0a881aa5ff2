import { computed, shallowRef } from 'vue'
import { adclickRecord, getAdMobileConfig } from '@/common/net/generalApi'
import type { AdMobileConfig, AdvertArea, AdvertSlide } from '@/common/net/records/advert'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { openPage } from '@/shell'

/** The adverts of one area; `<Adverts :of="...">` shows them. */
export function useAdverts(area: AdvertArea) {
  const advert = shallowRef<AdMobileConfig>()
  // one without a picture has nothing to show
  const slides = computed(() => listOf(advert.value?.adMobileConfigResVos).filter(({ media }) => media))

  /** Answers the slides: none after a refusal, of which the user knows by then. */
  async function load() {
    advert.value = undefined
    const reply = await getAdMobileConfig({ status: 1, area }).catch(() => undefined)
    advert.value = reply?.data?.records?.[0]
    return slides.value
  }

  function tap({ action, toUrl }: AdvertSlide) {
    // the slide opens whether or not its tap was counted
    if (advert.value?.id) void adclickRecord(advert.value.id).catch(() => {})
    if (same(action, 1)) void openPage('pages/privacyPolicy/privacyPolicy', { webUrl: toUrl })
    if (same(action, 2)) void openPage('pages/videoPage/videoPage', { url: toUrl })
  }

  return { slides, load, tap }
}
