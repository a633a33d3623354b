import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

/**
 * Returns the text or image URL from the last entry with the given key. Images are read from `url`, or from `content`
 * if there is no URL. Texts are read from `content`, or from `url` if there is no such field.
 */
export function getResourceValue(list: unknown, key: string, kind: 'text' | 'image'): string {
  const entries = toRecords<Record<string, unknown>>(list)
  const {content, url} = entries.findLast(({protocolKey}) => parseString(protocolKey) === key) ?? {}
  if (kind === 'text') return parseString(content ?? url).trim()
  return parseString(url).trim() || parseString(content).trim()
}
