import {createHash, createHmac} from 'node:crypto'
import type {IncomingHttpHeaders} from 'node:http'
import {getPassword} from './getPassword'

/** Returns the account name from the header value "uuid\account" or "default\account". */
export const getRequestUser = (headers: IncomingHttpHeaders) =>
  String(headers['x-pcs-username'] ?? '').replace(/^\w+\\/, '')

/**
 * Checks the digest and signature of a request. Returns an error message for developers, or an empty string if the
 * request is valid.
 */
export function getRequestError(path: string, headers: IncomingHttpHeaders, body: Buffer): string {
  const user = getRequestUser(headers)
  if (!user) return 'x-pcs-username is missing'
  const digest = createHash('md5').update(body).digest('base64')
  if (headers['content-md5'] !== digest) return 'Content-MD5 does not match the body'
  const signed = Object.keys(headers)
    .filter(name => name.startsWith('x-pcs-') && name !== 'x-pcs-signature')
    .sort()
    .map(name => `${name}:${headers[name]}`)
  const text = ['POST', path, digest, headers['content-type'], ...signed, ''].join('\n')
  const key = createHash('md5').update(getPassword(user)).digest('hex')
  const signature = createHmac('sha256', key).update(text).digest('base64')
  return headers['x-pcs-signature'] === signature ? '' : `x-pcs-signature does not match:\n${text}`
}
