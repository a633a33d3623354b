/** Returns the absolute URL of an image or a video in an answer, or an empty string if that isn't an http(s) URL. */
export function toMediaUrl(address = '', host = ''): string {
  if (!address) return ''
  const whole = address.startsWith('http') ? address : host + address
  return /^https?:\/\//i.test(whole) ? whole : ''
}
