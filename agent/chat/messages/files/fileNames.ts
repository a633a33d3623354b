import {safeFileName} from '../../../core/safeFileName'

const lastSegment = (url: string) => url.split('?')[0]?.split('/').at(-1) ?? ''

/** In lower case; empty without one. */
export const getFileExtension = (url: string): string => /\.([^.]*)$/.exec(lastSegment(url))?.[1]?.toLowerCase() ?? ''

/** The name under which a file is stored: the given one, or else the address's own. */
export function generateFileName(url: string, name = ''): string {
  const extension = getFileExtension(url)
  const given = safeFileName(name)
  if (given) return given.includes('.') ? given : `${given}.${extension}`
  const own = safeFileName(lastSegment(url))
  return own.includes('.') ? own : `download_${Date.now()}.${extension || 'bin'}`
}
