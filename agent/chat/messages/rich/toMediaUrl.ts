import {isWebUrl} from '../../common/isWebUrl'

/** Returns the absolute URL of an image or a video in an answer, or an empty string if that isn't an http(s) URL. */
export function toMediaUrl(address = '', host = ''): string {
  if (!address) return ''
  const url = address.startsWith('http') ? address : host + address
  return isWebUrl(url) ? url : ''
}
