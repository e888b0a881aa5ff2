/*
 * Answers the official account's calls from three stores in memory: drafts, published articles and
 * mass messages. Articles are built from a running number that picks title and cover, and both
 * drafts and published rows hold bundles of them. Publishing takes a draft out of the first store
 * and puts its content at the front of the second, while a mass message goes straight into its own
 * table. The list calls page whatever the stores hold at that moment.
 */
import {
  addMassMessage,
  deleteDrafts,
  deleteMassMessage,
  deletePublished,
  getNewVideoUrl,
  getOfficialDraftsList,
  getOfficialMassMessageList,
  getOfficialPublishedList,
  getTagsFansList,
  getVoiceInfo,
  publishDrafts,
} from '@/common/net/officialAccountApi'
import type { FanTag, MassMessage, NewsItem, OfficialDraft } from '@/common/net/records/officialAccount'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse, sample, table } from '../kit/server'
import advert from '../pictures/advert.svg?inline'
import leaf from '../pictures/leaf.svg?inline'
import salon from '../pictures/salon.svg?inline'
import spa from '../pictures/spa.svg?inline'
import stone from '../pictures/stone.svg?inline'
import water from '../pictures/water.svg?inline'

/** The company's official account: drafts, what was published of them, and what went out to the fans. */

const covers = [spa, water, salon, leaf, stone, advert]
/**
 * Five titles against six covers, so a pairing of the two comes back after thirty articles. The
 * first title is also tapped in visits.
 */
const subjects = [
  '冬季补水护理指南：干燥天气里，如何让肌肤整天保持水润',
  '圣诞活动：老客带新客，双人同行第二位半价',
  '三分钟了解热石按摩',
  '元旦营业时间调整通知',
  '新店开业：城西旗舰店邀您体验',
]

/**
 * Any number from zero up works, as the remainder wraps it round: article 7 gets title 2 and cover
 * 1, while its url keeps the 7.
 */
const article = (subject: number): NewsItem => ({
  title: subjects[subject % subjects.length],
  thumbUrl: covers[subject % covers.length],
  url: `http://example.com/article?id=${subject}&from=fans`,
  author: '品牌部',
  digest: '换季时节的护理建议，附门店预约方式。',
  content: `<h3>为什么会干燥</h3><p>室内取暖让空气湿度降到 <b>30%</b> 以下。</p>
    <p><img data-src="/static-html/care.png" width="600"></p><p>预约请联系您的专属顾问。</p>`,
})
/**
 * Bundles articles with consecutive numbers: articles(2, 3) holds 3 and 4.
 */
const articles = (count: number, from = 0) => ({
  newsItem: Array.from({ length: count }, (_, at) => article(from + at)),
})

/**
 * 23 drafts: four with set sizes, then nineteen with one, two and three articles in turn. Each
 * starts one article later than the draft before, so draft-2 holds the articles 1 to 5, the last
 * of which wraps round to the first title.
 */
const drafts = sample<{ rows: OfficialDraft[] }>(() => ({
  rows: [3, 5, 1, 4, ...Array.from({ length: 19 }, (_, at) => 1 + (at % 3))].map((count, at) => ({
    mediaId: `draft-${at + 1}`,
    content: articles(count, at),
  })),
}))
/**
 * Newest first, going back 1, 4, 7 and so on to 34 days, with updateTime in unix seconds. These
 * rows are told apart by articleId, as mediaId is empty in all of them.
 */
const published = sample<{ rows: OfficialDraft[] }>(() => ({
  rows: [1, 4, 2, 1, 3, 1, 1, 5, 1, 2, 1, 1].map((count, at) => ({
    mediaId: '',
    articleId: `article-${at + 1}`,
    updateTime: $day()
      .subtract(3 * at + 1, 'day')
      .unix(),
    content: articles(count, at + 1),
  })),
}))

const tags: FanTag[] = [
  { id: 101, name: '老客户', count: 326 },
  { id: 102, name: '会员日活动报名的粉丝', count: 58 },
  { id: 103, name: '城西店', count: 0 },
]

/**
 * Eight messages, 5201 to 5208, that between them show five kinds of content and several states.
 * They lie 1, 3, 5 and so on to 15 days back. The first one must stay a news message, because
 * visits builds its detail page from it.
 */
const messages = table<MassMessage>(() => {
  const day = (ago: number) => $day().subtract(ago, 'day').format('YYYY-MM-DD HH:mm:ss')
  // The type leaves out id and createTime, which the map below derives from the position.
  const rows: Omit<MassMessage, 'id' | 'createTime'>[] = [
    { repType: 'news', msgStatus: 'SEND_SUCCESS', isToAll: '1', content: articles(5) },
    { repType: 'video', msgStatus: 'SEND_SUCCESS', isToAll: '0', tagName: '老客户', repMediaId: 'film-1', repUrl: '' },
    { repType: 'text', msgStatus: 'SENDING', isToAll: '1', repContent: '元旦期间各门店照常营业，\n欢迎提前预约。' },
    {
      repType: 'image',
      msgStatus: 'SEND_SUCCESS',
      isToAll: '0',
      tagName: '',
      repUrl: '/static-html/room.png',
      remark: '冬季海报',
    },
    { repType: 'voice', msgStatus: 'SUB_SUCCESS', isToAll: '1', repMediaId: 'voice-1', repName: '店长祝福.mp3' },
    { repType: 'news', msgStatus: 'SEND_FAIL', isToAll: '0', tagName: '会员日活动报名的粉丝', content: articles(1, 2) },
    { repType: 'text', msgStatus: 'SUB_FAIL', isToAll: '1', repContent: '本周五会员日。' },
    { repType: 'news', msgStatus: 'DELETE', isToAll: '1', content: articles(2, 3) },
  ]
  return rows.map((row, at) => ({ ...row, id: 5201 + at, createTime: day(2 * at + 1) }))
})

/**
 * Drafts and published articles answer with the rows under items, while mass messages answer with
 * the paged result as it is.
 */
const page = <Row>(rows: Row[], query: unknown) => ({ items: paged(rows, query).records })
answer(getOfficialDraftsList, query => page(drafts.value.rows, query))
answer(getOfficialPublishedList, query => page(published.value.rows, query))
answer(getOfficialMassMessageList, query => paged(messages.rows, query))
answer(getTagsFansList, () => tags)

/**
 * Removes a draft and hands it back, so deleting and publishing share one lookup and one refusal.
 */
function takeDraft(id: unknown) {
  const { rows } = drafts.value
  const at = rows.findIndex(({ mediaId }) => same(mediaId, id))
  // The test has to come before the splice: with -1, splice would take the last draft instead.
  return at < 0 ? refuse('草稿不存在') : rows.splice(at, 1)[0]!
}
answer(deleteDrafts, id => void takeDraft(id))
// The draft leaves its list first, so an unknown id is refused before anything is published. The
// new row goes to the front, which keeps the newest on top.
answer(publishDrafts, id => {
  const { content } = takeDraft(id)
  published.value.rows.unshift({ mediaId: '', articleId: `article-${newId()}`, updateTime: $day().unix(), content })
})
// Puts a filtered array in place of the old one. Unlike with drafts, an id that matches nothing
// passes without a refusal.
answer(deletePublished, id => {
  published.value.rows = published.value.rows.filter(({ articleId }) => !same(articleId, id))
})
answer(deleteMassMessage, id => messages.remove(id))
answer(addMassMessage, ({ repType, content, repContent, isToAll, tagId }) => {
  // '0' means that just the fans with one tag get the message. Its name is copied into the row, so
  // tagId 101 gives 老客户, and an unknown tag is refused. Messages to all fans keep an empty name.
  const tagName = isToAll === '0' ? (tags.find(({ id }) => same(id, tagId))?.name ?? refuse('标签不存在')) : ''
  messages.add({ repType, content, repContent, isToAll, tagName, msgStatus: 'SENDING', createTime: now() })
})
answer(getNewVideoUrl, () => ({ downUrl: '/static-html/film.mp4' }))
answer(getVoiceInfo, () => ({ downUrl: '/static-html/film.mp4' }))

const FOLDER = 'pages/officialAccounts'
/**
 * The detail page gets the first message with its bundle replaced by a single article.
 */
export const visits: Visits = {
  [`${FOLDER}/officialAccounts`]: { as: 'companyAdmin' },
  [`${FOLDER}/officialAccountsDetail/officialAccountsDetail`]: {
    as: 'companyAdmin',
    query: {
      allWebPage: false,
      detailData: { ...messages.rows[0], content: article(0) },
      contentUrl: article(0).url,
    },
  },
  [`${FOLDER}/publishOfficaAccounts/publishOfficaAccounts`]: {
    as: 'companyAdmin',
    taps: ['群发', '标签粉丝', '老客户', '确定', subjects[0]!],
  },
  [`${FOLDER}/publishOfficaAccounts/selectOfficaPicture/selectOfficaPicture`]: {
    as: 'companyAdmin',
    query: { selectId: 'draft-2', openMass: false },
  },
}
