import {createHash, createHmac} from 'node:crypto'
import type {IncomingHttpHeaders} from 'node:http'
import {passwordOf} from './account'

/** Returns the account name from the header value "uuid\account" or "default\account". */
export const userOf = (headers: IncomingHttpHeaders) => String(headers['x-pcs-username'] ?? '').replace(/^\w+\\/, '')

/**
 * Checks the digest and the signature, which both request schemes compute in the same way. Returns an error message for
 * the developer, or an empty string if the request is valid.
 */
export function whatIsWrong(path: string, headers: IncomingHttpHeaders, body: Buffer): string {
  const user = userOf(headers)
  if (!user) return 'x-pcs-username is missing'
  const digest = createHash('md5').update(body).digest('base64')
  if (headers['content-md5'] !== digest) return 'Content-MD5 does not belong to this body'
  const signed = Object.keys(headers)
    .filter(name => name.startsWith('x-pcs-') && name !== 'x-pcs-signature')
    .sort()
    .map(name => `${name}:${headers[name]}`)
  const text = ['POST', path, digest, headers['content-type'], ...signed, ''].join('\n')
  const key = createHash('md5').update(passwordOf(user)).digest('hex')
  const signature = createHmac('sha256', key).update(text).digest('base64')
  return headers['x-pcs-signature'] === signature ? '' : `x-pcs-signature does not belong to:\n${text}`
}
