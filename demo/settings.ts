/*
 * Answers lookups of platform settings by exact name; the list starts empty, so nothing matches
 * until settings are added.
 */
import { sysSettingFindPageBean } from '@/common/net/generalApi'
import type { SysSetting } from '@/common/net/records/common'
import { answer, listed, sample } from './kit/server'

/** Settings of the whole platform. */

export const settings = sample<SysSetting[]>(() => [])

answer(sysSettingFindPageBean, query =>
  listed(
    settings.value.filter(({ name }) => name === query.name),
    query,
  ),
)
