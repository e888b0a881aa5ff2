import { ref } from 'vue'
import { getMemberData } from '@/common/net/generalApi'
import { type Bounds, noBounds } from './ranges'

/** Members with their figures. The pages of one list keep to the bounds of its first. */
export function useAnalysis() {
  const bounds = ref<Bounds>(noBounds())
  let asked = bounds.value

  function load(current: number, keyword: string, size: number) {
    if (current === 1) asked = { ...bounds.value }
    return getMemberData({ current, size, ...asked, ...(keyword && { keyWord: keyword }) })
  }
  return { bounds, load }
}
