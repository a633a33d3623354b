import {safeFileName} from '../core/safeFileName'

/** Adds the current time to a file name, so that saving a file twice results in two files. */
export function uniqueFileName(fileName: string): string {
  const name = safeFileName(fileName)
  const [, start = name || 'default', extension = ''] = /^(.*)(\.[^.]*)$/.exec(name) ?? []
  return `${start}_${Date.now()}${extension}`
}
