import {sanitizeFileName} from '../core/sanitizeFileName'

/** Adds the current time to a file name, so that saving a file twice results in two files. */
export function uniqueFileName(fileName: string): string {
  const name = sanitizeFileName(fileName)
  const [, start = name || 'default', extension = ''] = /^(.*)(\.[^.]*)$/.exec(name) ?? []
  return `${start}_${Date.now()}${extension}`
}
