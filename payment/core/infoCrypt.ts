import {settings} from '@app/runtime/edition/settings'
import {AES256Decrypt, AES256Encrypt} from '@app/runtime/request/ciphers'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

export interface Secret {
  environment?: Environment
  secretKey?: string
}

/** Returns the user ID and the initialization vector. The server derives the same key from the user ID and the secret. */
async function fetchUserKey(environment?: Environment): Promise<{userId: string; vector: string}> {
  const {userId, env} = await setClientInfo(environment)
  return {userId, vector: env === 'test' ? settings.testUserVector : settings.userVector}
}

export async function infoEncrypt({info, environment, secretKey}: Secret & {info: string}): Promise<string> {
  const {userId, vector} = await fetchUserKey(environment)
  return AES256Encrypt(info, userId, vector, secretKey)
}

export async function infoDecrypt({value, environment, secretKey}: Secret & {value: string}): Promise<string> {
  const {userId, vector} = await fetchUserKey(environment)
  return AES256Decrypt(value, userId, vector, secretKey)
}
