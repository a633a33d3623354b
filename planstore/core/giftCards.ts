import {settings} from '@app/runtime/edition/settings'
import {AES256Encrypt} from '@app/runtime/request/ciphers'
import {session} from '@app/runtime/session'

/**
 * Removes everything but letters and digits from a typed or pasted gift card number. Full-width characters from
 * Japanese and Chinese keyboards are converted.
 */
export function cardNumberValidator(text: string | null | undefined, maxLength = 0): string {
  const number = (text ?? '').normalize('NFKC').replace(/[^A-Za-z0-9]/g, '')
  return maxLength > 0 ? number.slice(0, maxLength) : number
}

/** Encrypts a gift card number for the server, so that it can only be decrypted for the user's own account. */
export const cardNumberEncrypt = (cardNo: string): string =>
  AES256Encrypt(
    cardNo,
    session.userId,
    session.isTestHost ? settings.testUserVector : settings.userVector,
    settings.planStoreSalt,
  )
