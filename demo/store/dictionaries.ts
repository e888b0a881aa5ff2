import { getDataDictionary } from '@/common/net/generalApi'
import type { DictItem } from '@/common/net/records/common'
import { answer } from '../kit/server'

/** The platform's dictionaries, by their type codes; an entry's code with its name. */
export const dictionaries: Record<string, Record<string, string>> = {
  member_birthday: { 7: '7天内生日', 30: '30天内生日' },
  member_activity: { 7: '7天内活跃', 30: '30天内活跃' },
  member_sleep: { 30: '30天未到店', 90: '90天未到店' },
  orderSource: { shop: '门店', meituan: '美团', douyin: '抖音', friend: '老客介绍', mall: '线上商城' },
  fault_type: {
    power: '无法开机',
    screen: '屏幕无显示',
    stops: '运行中断电',
    probe: '探头无法识别',
    heat: '不加热',
    other: '其他',
  },
  member_origin: { friend: '老客介绍', meituan: '美团', douyin: '抖音', passing: '路过进店' },
  finance: { sales: '门店营业款', goods: '物料采购', rent: '房租及水电物业费', other: '其他' },
}

export const entriesOf = (typeCode: string): DictItem[] =>
  Object.entries(dictionaries[typeCode] ?? {}).map(([dictCode, dictName]) => ({
    id: `${typeCode}-${dictCode}`,
    dictCode,
    dictName,
  }))

answer(getDataDictionary, entriesOf)
