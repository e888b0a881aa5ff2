/*
 * Answers the request for adverts with the set kept for the asked area: the area number is the key
 * into adverts, and paged() takes the query's part of that list. A click on an advert is accepted
 * and leaves nothing behind.
 */
import { adclickRecord, getAdMobileConfig } from '@/common/net/generalApi'
import type { AdMobileConfig, AdvertArea } from '@/common/net/records/advert'
import { answer, paged, sample } from '../kit/server'
import advert from '../pictures/advert.svg?inline'
import notice from '../pictures/notice.svg?inline'

/** What the splash, the home tabs' banner and the popup over them show to stores of an operator. */

const page = { media: advert, action: 1, toUrl: 'https://example.com/?from=advert&id=7' }
/**
 * The only one of the three without a toUrl.
 */
const still = { media: notice, action: 3 }
const film = { media: '/static-html/film.mp4', action: 2, toUrl: '/static-html/film.mp4' }

export const adverts = sample<Record<AdvertArea, AdMobileConfig[]>>(() => ({
  1: [{ id: 801, adMobileConfigResVos: [page, still, film] }],
  2: [{ id: 802, adMobileConfigResVos: [page, film] }],
  3: [{ id: 803, adMobileConfigResVos: [page, still, film] }],
}))

answer(getAdMobileConfig, query => paged(adverts.value[query.area], query))
answer(adclickRecord, () => undefined)
