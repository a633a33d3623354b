import {settings} from '@app/runtime/edition/settings'
import {AES256Encrypt} from '@app/runtime/request/ciphers'
import {session} from '@app/runtime/session'

/**
 * What a user types or pastes as the number of a gift card, without blanks and hyphens. Japanese and Chinese keyboards write
 * wide letters, which count as well. No limit cuts nothing.
 */
export function cardNumberValidator(text: string | null | undefined, maxLength = 0): string {
  const number = (text ?? '').normalize('NFKC').replace(/[^A-Za-z0-9]/g, '')
  return maxLength > 0 ? number.slice(0, maxLength) : number
}

/** As the server takes it: readable for the user's own account alone. */
export const cardNumberEncrypt = (cardNo: string): string =>
  AES256Encrypt(
    cardNo,
    session.userId,
    session.isTestHost ? settings.testUserVector : settings.userVector,
    settings.planStoreWord,
  )
