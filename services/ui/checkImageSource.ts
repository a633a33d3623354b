import {reportError} from '@app/runtime/errors/reportError'

const validUriPatterns = [/^https?:\/\/./i, /^data:image\/[a-z\d+]+;base64,[a-z\d+/=]*$/i, /^file:\/\/./i]

/** Returns whether an image source is a packaged image, or has a web, data or file URL. An invalid URL is logged. */
export function checkImageSource(source: unknown): boolean {
  if (typeof source === 'number') return true
  const uri = getUri(source)
  if (typeof uri !== 'string' || uri.trim() === '') return false
  const isValid = validUriPatterns.some(pattern => pattern.test(uri.trim()))
  if (!isValid) reportOnce(uri)
  return isValid
}

const getUri = (source: unknown): unknown =>
  typeof source === 'object' && source !== null && 'uri' in source ? source.uri : undefined

const reportedUris = new Set<string>()

function reportOnce(uri: string) {
  if (reportedUris.has(uri)) return
  reportedUris.add(uri)
  reportError({type: 'FastImageUri error', inValidImageUri: uri.slice(0, 200)})
}
