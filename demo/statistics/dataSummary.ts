import type { Visits } from '../kit'

/** These pages have their sample figures themselves. */
export const visits: Visits = {
  'pages/storeManageStatistics/dataStatistics/dataStatistics': {},
  'pages/storeManageStatistics/dataStatistics/detailed/detailed': {},
}
