import {hmac} from '@noble/hashes/hmac.js'
import {md5} from '@noble/hashes/legacy.js'
import {sha256} from '@noble/hashes/sha2.js'
import {bytesToHex, hexToBytes, utf8ToBytes} from '@noble/hashes/utils.js'

/** Converts a value to a string: objects and arrays as JSON, null and undefined as an empty string. */
export function stringifyValue(value: unknown): string {
  if (value === undefined || value === null) return ''
  return typeof value === 'object' ? JSON.stringify(value) : String(value)
}

/** Converts each byte to one character. */
const toBinaryString = (bytes: Uint8Array): string => Array.from(bytes, byte => String.fromCharCode(byte)).join('')

export const toBase64 = (bytes: Uint8Array): string => btoa(toBinaryString(bytes))
export const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), char => char.charCodeAt(0))

/** Decodes UTF-8 bytes. The JavaScript engine on phones has no `TextDecoder`. */
export const fromUtf8 = (bytes: Uint8Array): string => decodeUtf8(toBinaryString(bytes))

/** Decodes UTF-8 from a string with one character per byte. Most strings are plain ASCII and stay as they are. */
function decodeUtf8(binaryString: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: ASCII starts with control characters
  const isAscii = /^[\x00-\x7f]*$/.test(binaryString)
  if (isAscii) return binaryString
  const urlEncoded = binaryString.replace(/[%\x80-\xff]/g, char => `%${char.charCodeAt(0).toString(16)}`)
  return decodeURIComponent(urlEncoded)
}

const hashMd5 = (text: string): Uint8Array => md5(utf8ToBytes(text))

/** Returns the digest that is sent with a request's body. */
export const getBodyDigest = (body: string): string => toBase64(hashMd5(body))

export const encryptByMD5 = (value?: unknown): string =>
  value === undefined || value === null ? '' : bytesToHex(hashMd5(stringifyValue(value)))

/** With `isHex`, the value is a string of hexadecimal digits that represent the bytes. */
export function encryptByBase64(value?: unknown, isHex = false): string {
  const text = stringifyValue(value)
  const bytes = isHex ? hexToBytes(text) : utf8ToBytes(text)
  return toBase64(bytes)
}

/**
 * Returns the value whose JSON was encoded, or with `isHex` the bytes as hexadecimal digits. Returns the string itself
 * if it can't be decoded.
 */
export function decryptByBase64(text: string, isHex = false): unknown {
  try {
    if (isHex) return bytesToHex(fromBase64(text))
    return JSON.parse(decodeUtf8(atob(text)))
  } catch {
    return text
  }
}

export function encryptByHmacSHA256(value: unknown, key: string): string {
  const text = stringifyValue(value)
  if (!key || !text) return ''
  const signature = hmac(sha256, utf8ToBytes(key), utf8ToBytes(text))
  return toBase64(signature)
}
