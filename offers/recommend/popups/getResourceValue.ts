import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

/**
 * Returns the text or image URL from the last entry with the given key. Images are read from `url`, or from `content`
 * if there is no URL.
 */
export function getResourceValue(list: unknown, key: string, kind: 'text' | 'image'): string {
  const entries = toRecords<Record<string, unknown>>(list)
  const {content, url} = entries.findLast(({protocolKey}) => parseString(protocolKey) === key) ?? {}
  return parseString(kind === 'image' ? parseString(url).trim() || content : (content ?? url)).trim()
}
