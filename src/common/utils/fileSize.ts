const units = ['B', 'KB', 'MB', 'GB']

/** A unit is left for the next one at a tenth of it. */
export function sizeTostr(bytes: number) {
  let unit = 0
  let size = bytes
  while (size >= 102.4 && unit < units.length - 1) {
    size /= 1024
    unit++
  }
  return size.toFixed(2).replace('.00', '') + units[unit]
}
