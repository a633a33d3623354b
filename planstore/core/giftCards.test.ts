import {settings} from '@app/runtime/edition/settings'
import {AES256Decrypt} from '@app/runtime/request/ciphers'
import {session} from '@app/runtime/session'
import {expect, test} from 'vitest'
import {cardNumberEncrypt, cardNumberValidator} from './giftCards'

test.each([
  ['removes everything but letters and digits', {text: 'ab-12 cd', maxLength: undefined, number: 'ab12cd'}],
  ['counts only what is left for the maximum length', {text: 'ab-12 cd', maxLength: 3, number: 'ab1'}],
  ['converts full-width characters', {text: 'ＡＢ－１２　３', maxLength: 20, number: 'AB123'}],
  ['is empty without an input', {text: undefined, maxLength: 20, number: ''}],
])('a card number: %s', (_case, {text, maxLength, number}) => {
  expect(cardNumberValidator(text, maxLength)).toBe(number)
})

test('encrypts a card number so that only its user can decrypt it', () => {
  Object.assign(session, {userId: 'owner'})
  const encrypted = cardNumberEncrypt('AB12')
  const decryptFor = (userId: string) => AES256Decrypt(encrypted, userId, settings.userVector, settings.planStoreSalt)
  expect(decryptFor('owner')).toBe('AB12')
  expect(() => decryptFor('stranger')).toThrow()
})
