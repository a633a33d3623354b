import {reportError} from '@app/runtime/errors/reportError'

const drawable = [/^https?:\/\/./i, /^data:image\/[a-z\d+]+;base64,[a-z\d+/=]*$/i, /^file:\/\/./i]
const reported = new Set<string>()

/**
 * Whether an image can be loaded: from a web URL, a data URI, a file URL or the package. An invalid URL is logged once.
 */
export function isDrawable(source: unknown): boolean {
  if (typeof source === 'number') return true
  const uri: unknown = Object(source).uri
  if (typeof uri !== 'string' || !uri.trim()) return false
  if (drawable.some(form => form.test(uri.trim()))) return true
  if (!reported.has(uri)) {
    reported.add(uri)
    reportError({type: 'FastImageUri error', inValidImageUri: uri.slice(0, 200)})
  }
  return false
}
