import {toRecord} from '@app/runtime/parse/toRecord'
import {combineObjWithoutUndefined} from '@app/runtime/utils/combineObjWithoutUndefined'

type Fields = Record<string, unknown>

const isWebLink = (link: string) => /^https?:\/\//i.test(link.trim())

/** Resolves a service's link, with additional parameters, to the URL of a web page or the path of a host call. */
export function resolveServiceLink(link: string, extra: Fields = {}): {url: string} | {path: string} {
  const [prefix, query] = splitOnce(link.trim(), '?')
  const params = Object.fromEntries(query.split('&').map(pair => splitOnce(pair, '=')))
  if (isWebLink(link)) return {url: buildUrl(prefix, combineObjWithoutUndefined(params, extra))}

  // The host reads either `extendParam` or `ext`, so put the launch parameters in both.
  const extendParam = addLaunchParams(params.extendParam || params.ext, extra)
  const ext = addLaunchParams(params.ext || params.extendParam, extra)
  return {path: buildUrl(prefix, {...params, extendParam, ext})}
}

/** Splits only at the first separator, because a value may contain it too, such as a URL in a query. */
function splitOnce(text: string, separator: string): [before: string, after: string] {
  const index = text.indexOf(separator)
  return index < 0 ? [text, ''] : [text.slice(0, index), text.slice(index + 1)]
}

const addLaunchParams = (launchText: string | undefined, extra: Fields): string =>
  toJsonParam(combineObjWithoutUndefined(parseParams(launchText), extra))

/** Parses launch parameters from plain or URI-encoded JSON. Returns an empty object if the text is neither. */
function parseParams(text = ''): Fields {
  const params = toRecord(text)
  if (params) return params
  try {
    return toRecord(decodeURIComponent(text)) ?? {}
  } catch {
    return {}
  }
}

function buildUrl(prefix: string, params: Fields): string {
  const query = Object.entries(params)
    .filter(([name, value]) => name && value !== undefined && value !== '')
    .map(([name, value]) => `${name}=${typeof value === 'object' ? toJsonParam(value) : value}`)
  return query.length ? `${prefix}?${query.join('&')}` : prefix
}

/** Encodes a value as JSON for a URL parameter, escaping `&` and `#`, which would end the parameter. */
const toJsonParam = (value: unknown) =>
  encodeURI(JSON.stringify(value).replaceAll('&', '\\u0026').replaceAll('#', '\\u0023'))
