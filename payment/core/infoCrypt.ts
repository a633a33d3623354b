import {settings} from '@app/runtime/edition/settings'
import {AES256Decrypt, AES256Encrypt} from '@app/runtime/request/ciphers'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

export interface Secret {
  environment?: Environment
  secretKey?: string
}

/**
 * Returns the user ID, initialization vector and secret for encryption. The server derives the same key from the user
 * ID and the secret.
 */
async function fetchKeyParts({
  environment,
  secretKey,
}: Secret): Promise<[userId: string, vector: string, salt?: string]> {
  const {userId, env} = await setClientInfo(environment)
  return [userId, env === 'test' ? settings.testUserVector : settings.userVector, secretKey]
}

export const infoEncrypt = async ({info, ...secret}: Secret & {info: string}): Promise<string> =>
  AES256Encrypt(info, ...(await fetchKeyParts(secret)))

export const infoDecrypt = async ({value, ...secret}: Secret & {value: string}): Promise<string> =>
  AES256Decrypt(value, ...(await fetchKeyParts(secret)))
