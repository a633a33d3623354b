import {createCipheriv, createDecipheriv, createHash} from 'node:crypto'
import {settings} from '@app/runtime/edition/settings'

const keyOf = (user: string, word: string) =>
  createHash('md5')
    .update(user.toUpperCase() + word)
    .digest('hex')

/** Server side of the encryption for data that only its user may read. */
export const userCipher = (user: string, word: string, vector = settings.userVector) => ({
  encrypt(text: string): string {
    const cipher = createCipheriv('aes-256-cbc', keyOf(user, word), vector)
    return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
  },
  decrypt(text: string): string {
    const cipher = createDecipheriv('aes-256-cbc', keyOf(user, word), vector)
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8')
  },
})
