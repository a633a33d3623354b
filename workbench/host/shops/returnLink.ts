import {buildFlagsOf} from '../buildFlagsOf'
import type {Phone} from '../createPhone'
import {readCall, readJson} from '../readCall'
import type {Fields} from '../types'

export const queryOf = (link: string): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))

/** Adds to a link what a provider tells of a payment. */
export const tellInLink = (link: string, told: Record<string, string>): string =>
  `${link}${link.includes('?') ? '&' : '?'}${new URLSearchParams(told)}`

/** The app answers to its own scheme only. */
function isOwnLink(phone: Phone, link: string): boolean {
  const {projectType, config} = buildFlagsOf(phone.state.settings)
  const scheme = projectType === 'OEM' ? config?.brandName?.toLowerCase() : 'orvellife'
  return link.startsWith(`${scheme}://rn/vas/jump?`)
}

function open(phone: Phone, {moduleKey, moduleName, ext}: {moduleKey?: string; moduleName?: string; ext: Fields}) {
  phone.open({module: moduleKey ?? '', component: moduleName ?? '', ext})
}

/** Comes back to the app from a pay page. False when the link is none of the app's. */
export function followReturnLink(phone: Phone, link: string): boolean {
  if (/rnRedirect/i.test(link)) {
    const query = queryOf(link)
    open(phone, {...query, ext: query})
    return true
  }
  if (!isOwnLink(phone, link)) return false
  // Flat on iOS, nested on Android; the page gets the same launch text.
  const {mk, mn, moduleKey = mk, moduleName = mn, extendParam, ...flat} = readCall(link).params
  open(phone, {moduleKey, moduleName, ext: {...(readJson(extendParam) as Fields | undefined), ...flat}})
  return true
}
