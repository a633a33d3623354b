/** The whole address of a picture or a video in an answer. Anything that is not of the web is nothing. */
export function mediaAddress(address = '', host = ''): string {
  if (!address) return ''
  const whole = address.startsWith('http') ? address : host + address
  return /^https?:\/\//i.test(whole) ? whole : ''
}
