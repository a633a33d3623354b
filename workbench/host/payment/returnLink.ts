import type {Phone} from '../createPhone'
import {getBuildFlags} from '../getBuildFlags'
import {parseHostCall, parseNestedJson} from '../parseHostCall'
import type {Fields} from '../types'

export const parseQuery = (link: string): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))

export function addQueryParams(link: string, params: Record<string, string>): string {
  const separator = link.includes('?') ? '&' : '?'
  return `${link}${separator}${new URLSearchParams(params)}`
}

/** Whether a link opens the host app. The app's URL scheme depends on the edition. */
function isHostAppLink(phone: Phone, link: string): boolean {
  const {projectType, config} = getBuildFlags(phone.state.settings)
  const scheme = projectType === 'OEM' ? config?.brandName?.toLowerCase() : 'orvellife'
  return link.startsWith(`${scheme}://rn/vas/jump?`)
}

/** Follows a link from a payment page back into the host app. Returns false if the link doesn't belong to the app. */
export function followReturnLink(phone: Phone, link: string): boolean {
  // The payment center's redirect page opens the component that its URL names.
  if (/rnRedirect/i.test(link)) {
    const query = parseQuery(link)
    phone.open({module: query.moduleKey ?? '', component: query.moduleName ?? '', ext: query})
    return true
  }
  if (!isHostAppLink(phone, link)) return false

  // iOS links contain `mk`, `mn` and the launch parameters. Android links contain `moduleKey`, `moduleName` and the
  // launch parameters nested in `extendParam`.
  const {mk, moduleKey, mn, moduleName, extendParam, ...flatParams} = parseHostCall(link).params
  const nestedParams = parseNestedJson(extendParam) as Fields | undefined
  phone.open({
    module: moduleKey ?? mk ?? '',
    component: moduleName ?? mn ?? '',
    ext: {...nestedParams, ...flatParams},
  })
  return true
}
