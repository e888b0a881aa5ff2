import type { Visits } from '../kit'

/** How the company sees its greetings. */

export const visits: Visits = {
  'pages/caringGreetingsMgt/index': {},
  'pages/caringGreetingsMgt/details': { query: { id: 9452 } },
  'pages/caringGreetingsMgt/create': {
    taps: [
      ...['选择问候模版', '生日快乐，愿你天天好心情', '确定', '选择接收人', '全选', '确定'],
      ...['赠送优惠券', '选择赠送优惠券', '新客立减券', '确定', '赠送项目卡', '选择赠送项目卡', '肩颈畅享时卡', '确定'],
      ...['短信', '定时发送'],
    ],
  },
}
