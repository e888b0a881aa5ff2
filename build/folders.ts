/** The folders that a check is called with, with a space between. */
export const foldersOf = ([, , ...given]: string[]) =>
  given.map(path => path.replace(/^\.\//, '').replace(/\/$/, '')).join(' ')

/** What a check of them calls its own folder. */
export const nameOf = (folders: string) => folders.replace(/[/ ]/g, '-').slice(0, 100)
