import {buildFlagsOf} from '../buildFlagsOf'
import type {Phone} from '../createPhone'
import {readCall, readJson} from '../readCall'
import type {Fields} from '../types'

export const queryOf = (link: string): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))

/** Adds a payment provider's details about a payment to a link. */
export const tellInLink = (link: string, told: Record<string, string>): string =>
  `${link}${link.includes('?') ? '&' : '?'}${new URLSearchParams(told)}`

/** Whether a link uses the host app's own scheme, the only one that the app opens. */
function isOwnLink(phone: Phone, link: string): boolean {
  const {projectType, config} = buildFlagsOf(phone.state.settings)
  const scheme = projectType === 'OEM' ? config?.brandName?.toLowerCase() : 'orvellife'
  return link.startsWith(`${scheme}://rn/vas/jump?`)
}

function open(phone: Phone, {moduleKey, moduleName, ext}: {moduleKey?: string; moduleName?: string; ext: Fields}) {
  phone.open({module: moduleKey ?? '', component: moduleName ?? '', ext})
}

/** Follows a link from a payment page back into the host app. Returns false if the link doesn't belong to the app. */
export function followReturnLink(phone: Phone, link: string): boolean {
  if (/rnRedirect/i.test(link)) {
    const query = queryOf(link)
    open(phone, {...query, ext: query})
    return true
  }
  if (!isOwnLink(phone, link)) return false
  // The parameters are flat on iOS and nested in `extendParam` on Android. The container gets the same launch
  // parameters on both.
  const {mk, mn, moduleKey = mk, moduleName = mn, extendParam, ...flat} = readCall(link).params
  open(phone, {moduleKey, moduleName, ext: {...(readJson(extendParam) as Fields | undefined), ...flat}})
  return true
}
