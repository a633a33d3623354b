import type {Phone} from '../createPhone'
import {getBuildFlags} from '../getBuildFlags'
import {parseHostCall, parseNestedJson} from '../parseHostCall'
import type {Fields} from '../types'

export const parseQuery = (link: string): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))

export const addQueryParams = (link: string, params: Record<string, string>): string =>
  `${link}${link.includes('?') ? '&' : '?'}${new URLSearchParams(params)}`

/** Whether a link opens the host app. The app's URL scheme depends on the edition. */
function isHostAppLink(phone: Phone, link: string): boolean {
  const {projectType, config} = getBuildFlags(phone.state.settings)
  const scheme = projectType === 'OEM' ? config?.brandName?.toLowerCase() : 'orvellife'
  return link.startsWith(`${scheme}://rn/vas/jump?`)
}

function open(phone: Phone, {moduleKey, moduleName, ext}: {moduleKey?: string; moduleName?: string; ext: Fields}) {
  phone.open({module: moduleKey ?? '', component: moduleName ?? '', ext})
}

/** Follows a link from a payment page back into the host app. Returns false if the link doesn't belong to the app. */
export function followReturnLink(phone: Phone, link: string): boolean {
  if (/rnRedirect/i.test(link)) {
    const query = parseQuery(link)
    open(phone, {...query, ext: query})
    return true
  }
  if (!isHostAppLink(phone, link)) return false
  // Merge the parameters, which are flat on iOS and nested in `extendParam` on Android.
  const {mk, mn, moduleKey = mk, moduleName = mn, extendParam, ...flat} = parseHostCall(link).params
  open(phone, {moduleKey, moduleName, ext: {...(parseNestedJson(extendParam) as Fields | undefined), ...flat}})
  return true
}
