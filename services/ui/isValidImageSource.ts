import {reportError} from '@app/runtime/errors/reportError'

const validUriPatterns = [/^https?:\/\/./i, /^data:image\/[a-z\d+]+;base64,[a-z\d+/=]*$/i, /^file:\/\/./i]
const reported = new Set<string>()

/** Whether an image source is a packaged image, or has a web, data or file URL. An invalid URL is logged once. */
export function isValidImageSource(source: unknown): boolean {
  if (typeof source === 'number') return true
  const uri: unknown = Object(source).uri
  if (typeof uri !== 'string' || !uri.trim()) return false
  if (validUriPatterns.some(form => form.test(uri.trim()))) return true
  if (!reported.has(uri)) {
    reported.add(uri)
    reportError({type: 'FastImageUri error', inValidImageUri: uri.slice(0, 200)})
  }
  return false
}
