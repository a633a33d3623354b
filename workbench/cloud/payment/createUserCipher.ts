import {createCipheriv, createDecipheriv, createHash} from 'node:crypto'
import {settings} from '@app/runtime/edition/settings'

const deriveKey = (user: string, secret: string) =>
  createHash('md5')
    .update(user.toUpperCase() + secret)
    .digest('hex')

/** Creates the server's counterpart to the app's encryption, whose key depends on the user. */
export const createUserCipher = (user: string, secret: string, vector = settings.userVector) => ({
  encrypt(text: string): string {
    const cipher = createCipheriv('aes-256-cbc', deriveKey(user, secret), vector)
    return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
  },
  decrypt(text: string): string {
    const cipher = createDecipheriv('aes-256-cbc', deriveKey(user, secret), vector)
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8')
  },
})
