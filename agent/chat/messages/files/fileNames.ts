import {sanitizeFileName} from '../../../core/sanitizeFileName'

const lastSegment = (url: string) => url.split('?')[0]?.split('/').at(-1) ?? ''

/** Returns the file extension of a URL in lower case, or an empty string if there is none. */
export const getFileExtension = (url: string): string => /\.([^.]*)$/.exec(lastSegment(url))?.[1]?.toLowerCase() ?? ''

/** Returns the name under which a file is stored: the given one, the one in the URL or a generated one. */
export function generateFileName(url: string, name = ''): string {
  const extension = getFileExtension(url)
  const given = sanitizeFileName(name)
  if (given) return given.includes('.') ? given : `${given}.${extension}`
  const nameInUrl = sanitizeFileName(lastSegment(url))
  return nameInUrl.includes('.') ? nameInUrl : `download_${Date.now()}.${extension || 'bin'}`
}
