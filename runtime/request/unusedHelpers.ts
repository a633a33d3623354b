import {settings} from '../edition/settings'
import {getRandomNum} from '../utils/randomText'
import {AES256Encrypt} from './ciphers'
import {stringifyValue} from './codec'
import {fullTimeFormatToUTC} from './requestTime'
import {signRequest} from './signing'

// Helpers that no request uses yet.

/** Encrypts a password with the key of its device. Returns an empty string if `deviceSalt` isn't set. */
export function encryptBySpecificAES256(value: unknown, id: string, vector = settings.deviceVector): string {
  if (!settings.deviceSalt) return ''
  return AES256Encrypt(stringifyValue(value), id, vector, settings.deviceSalt)
}

interface AccessOptions {
  host: string
  url: string
  method: string
  data: string
  username?: string
  clientVersion: string
  clientUA: string
}

/** Returns the headers of a request that doesn't belong to a user. Undefined if the deployment has no signing key. */
export function getHeaders({host, url, method, data, username, clientVersion, clientUA}: AccessOptions) {
  if (!settings.signingKey) return undefined
  const signedHeaders = signRequest({
    method: method.toUpperCase(),
    path: url,
    body: data,
    fields: {
      apiver: clientVersion,
      'client-ua': clientUA,
      date: fullTimeFormatToUTC(Date.now()),
      nonce: getRandomNum(32),
      username: username || settings.accessName,
    },
    key: settings.signingKey,
  })
  return {host, ...signedHeaders}
}
