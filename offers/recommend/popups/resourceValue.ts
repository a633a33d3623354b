import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'

/**
 * Returns the text or image URL for a key in the server's resource list. The last entry with the key wins. An image is
 * read from `url`, or from `content` if there is no URL.
 */
export function resourceValue(list: unknown, key: string, kind: 'text' | 'picture'): string {
  const entries = recordsOf<Record<string, unknown>>(list)
  const {content, url} = entries.findLast(({protocolKey}) => text(protocolKey) === key) ?? {}
  return text(kind === 'picture' ? text(url).trim() || content : (content ?? url)).trim()
}
