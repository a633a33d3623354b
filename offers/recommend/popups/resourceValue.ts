import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'

/** What a list of the server's resources says under a key. The last entry counts; a picture is an address first, a text only where there is none. */
export function resourceValue(list: unknown, key: string, kind: 'text' | 'picture'): string {
  const entries = recordsOf<Record<string, unknown>>(list)
  const {content, url} = entries.findLast(({protocolKey}) => text(protocolKey) === key) ?? {}
  return text(kind === 'picture' ? text(url).trim() || content : (content ?? url)).trim()
}
