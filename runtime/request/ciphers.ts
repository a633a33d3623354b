import {cbc} from '@noble/ciphers/aes.js'
import {utf8ToBytes} from '@noble/ciphers/utils.js'
import {settings} from '../edition/settings'
import {encryptByMD5, fromBase64, fromUtf8, stringifyValue, toBase64} from './codec'

const createCipher = (key: string, vector: string) => cbc(utf8ToBytes(key), utf8ToBytes(vector))

/** Encrypts a value with AES in CBC mode and PKCS#7 padding. A key of 32 characters makes it AES-256. */
export function encryptByAES256(value: unknown, key: string, vector: string): string {
  const text = stringifyValue(value)
  if (!key || !vector || !text) return ''
  const encrypted = createCipher(key, vector).encrypt(utf8ToBytes(text))
  return toBase64(encrypted)
}

/** Derives the encryption key of a user or device. Each purpose has its own salt. */
const deriveKey = (id: string, salt: string): string => encryptByMD5(id.toUpperCase() + salt)

export const AES256Encrypt = (text: string, id: string, vector = settings.userVector, salt = ''): string =>
  encryptByAES256(text, deriveKey(id, salt), vector)

export function AES256Decrypt(text: string, id: string, vector = settings.userVector, salt = ''): string {
  const cipher = createCipher(deriveKey(id, salt), vector)
  const decrypted = cipher.decrypt(fromBase64(text))
  return fromUtf8(decrypted)
}
