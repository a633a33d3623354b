import {text} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

/**
 * Returns the text or image URL from the last entry with the given key. Images are read from `url`, or from `content`
 * if there is no URL.
 */
export function getResourceValue(list: unknown, key: string, kind: 'text' | 'picture'): string {
  const entries = toRecords<Record<string, unknown>>(list)
  const {content, url} = entries.findLast(({protocolKey}) => text(protocolKey) === key) ?? {}
  return text(kind === 'picture' ? text(url).trim() || content : (content ?? url)).trim()
}
