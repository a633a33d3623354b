import {buildCallText} from '@app/runtime/bridge/buildCallText'
import {translation} from '@app/runtime/i18n/translation'
import {isIos} from '@app/runtime/phone/isAndroid'

const escapes: Record<string, string> = {'%': '%25', '&': '%26', '+': '%2B', '#': ''}

function written(value: unknown): string {
  if (value === undefined || value === null) return ''
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
  return text.replace(/[%&+#]/g, sign => escapes[sign] ?? '')
}

/** An address of the web pay centre with its query. The pages find it behind a route of theirs, too. */
export const addPropsToH5Url = (url: string, params: object = {}): string =>
  `${url}?${Object.entries(params)
    .map(([name, value]) => `${name}=${written(value)}&`)
    .join('')}`

/** The same for a page that is to speak the language of the app. */
export const addQuery = (url: string, params?: object): string =>
  addPropsToH5Url(url, params && {...params, lan: translation.language})

/** A link into the app, with a query as bridge calls have it. */
export const addPropsToNativeUrl = (url: string, params?: Record<string, unknown>): string =>
  buildCallText(url, params, {style: 'uri', keepZero: true})

interface NativeTarget {
  moduleKey: string
  moduleName: string
  extendParam: Record<string, unknown>
}

/** Links into the app name the page and its launch parameters in a form of each system's own. */
export const nativePropsByPlatForm = ({moduleKey, moduleName, extendParam}: NativeTarget): Record<string, unknown> =>
  isIos() ? {mk: moduleKey, mn: moduleName, ...extendParam} : {moduleKey, moduleName, extendParam}
