import {isDefined} from '@app/runtime/utils/valueChecks'

/** Adds parameters to a URL, leaving out those without a value. */
export function appendUrlParams(url: string, params: Record<string, string | number | boolean | null | undefined>) {
  const pairs = Object.entries(params)
    .filter(([, value]) => isDefined(value) && value !== '')
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
  if (!pairs.length) return url
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&')
}
