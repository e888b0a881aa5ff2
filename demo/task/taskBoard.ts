import type { Visits } from '../kit'

export const visits: Visits = {
  'pages/taskPanel/taskPanel': { as: 'storeAdmin' },
  'pages/taskPanel/list': { as: 'storeAdmin', query: { priority: 2, storeId: 34 } },
}
