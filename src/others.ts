import areas from 'virtual:pages'
import './shared'

/** All pages but the first two, with what they need beside their files. */

export const areaOf = async (route: string) => areas[route.split('/')[1] ?? '']?.()
export const findPage = async (route: string) => (await (await areaOf(route))?.default[route]?.())?.default
