import {buildBridgeUrl} from '@app/runtime/bridge/buildBridgeUrl'
import {translation} from '@app/runtime/i18n/translation'
import {isIos} from '@app/runtime/phone/isAndroid'

/**
 * Adds a query to a payment center URL, or only "?" if there are no parameters. The query may follow a hash route,
 * where the payment pages read it as well.
 */
export function addPropsToH5Url(url: string, params: object = {}): string {
  const pairs = Object.entries(params).map(([name, value]) => `${name}=${encodeValue(value)}&`)
  return `${url}?${pairs.join('')}`
}

function encodeValue(value: unknown): string {
  if (value === undefined || value === null) return ''
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
  // Drop "#", which the payment pages don't expect, and encode only the characters that would end or change the value.
  return text.replaceAll('#', '').replace(/[%&+]/g, sign => encodeURIComponent(sign))
}

/** Like `addPropsToH5Url`, but also passes the app's language if there are parameters. */
export function addQuery(url: string, params?: object): string {
  if (!params) return addPropsToH5Url(url)
  return addPropsToH5Url(url, {...params, lan: translation.language})
}

/** Adds a query to a link into the app, in the format of bridge calls. */
export const addPropsToNativeUrl = (url: string, params?: Record<string, unknown>): string =>
  buildBridgeUrl(url, params, {style: 'uri', keepZero: true})

interface NativeTarget {
  moduleKey: string
  moduleName: string
  extendParam: Record<string, unknown>
}

/** Returns the query parameters of a link that opens a page of the app. iOS and Android expect different formats. */
export const nativePropsByPlatForm = ({moduleKey, moduleName, extendParam}: NativeTarget): Record<string, unknown> =>
  isIos() ? {mk: moduleKey, mn: moduleName, ...extendParam} : {moduleKey, moduleName, extendParam}
