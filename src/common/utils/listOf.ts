/** For what is drawn entry by entry: where the server has no list it may send anything. */
export const listOf = <Entry>(list: Entry[] | null | undefined): Entry[] => (Array.isArray(list) ? list : [])
