import {safeFileName} from '../core/safeFileName'

/** The name with the time in it: saving a file twice gives two files. */
export function uniqueFileName(fileName: string): string {
  const name = safeFileName(fileName)
  const [, start = name || 'default', extension = ''] = /^(.*)(\.[^.]*)$/.exec(name) ?? []
  return `${start}_${Date.now()}${extension}`
}
