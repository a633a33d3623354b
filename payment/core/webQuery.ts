import {buildBridgeUrl} from '@app/runtime/bridge/buildBridgeUrl'
import {translation} from '@app/runtime/i18n/translation'
import {isIos} from '@app/runtime/phone/isAndroid'

const escapes: Record<string, string> = {'%': '%25', '&': '%26', '+': '%2B', '#': ''}

function encodeValue(value: unknown): string {
  if (value === undefined || value === null) return ''
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
  return text.replace(/[%&+#]/g, sign => escapes[sign] ?? '')
}

/** Adds a query to a payment center URL. The query may follow a hash route, where the payment pages read it as well. */
export const addPropsToH5Url = (url: string, params: object = {}): string =>
  `${url}?${Object.entries(params)
    .map(([name, value]) => `${name}=${encodeValue(value)}&`)
    .join('')}`

/** Like `addPropsToH5Url`, but also passes the app's language if there are parameters. */
export const addQuery = (url: string, params?: object): string =>
  addPropsToH5Url(url, params && {...params, lan: translation.language})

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
