import {sanitizeFileName} from '../core/sanitizeFileName'

/** Adds the current time to a file name, so that saving a file twice results in two files. */
export function uniqueFileName(fileName: string): string {
  const name = sanitizeFileName(fileName)
  const nameWithExtension = /^(.*)(\.[^.]*)$/.exec(name)
  if (!nameWithExtension) return `${name || 'default'}_${Date.now()}`
  const [, baseName, extension] = nameWithExtension
  return `${baseName}_${Date.now()}${extension}`
}
