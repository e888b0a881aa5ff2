/** The partner on the pages whose records the server doesn't keep yet. */
export const partner = {
  nickname: '小满爱护肤',
  name: '林小满',
  phone: '13800138000',
  birthday: '1992-05-20',
  cost: '500.00',
  /** When they applied. */
  applied: '2023-04-12 10:30:00',
  days: 128,
  /** When they last sold something. */
  sold: '2023-08-17 15:20:36',
}
