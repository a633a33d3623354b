import {settings} from '@app/runtime/edition/settings'
import {AES256Decrypt} from '@app/runtime/request/ciphers'
import {session} from '@app/runtime/session'
import {expect, test} from 'vitest'
import {cardNumberEncrypt, cardNumberValidator} from '../giftCards'
import {localizedLink} from './localizedLink'

test.each([
  ['ab-12 cd', 3, 'ab1'],
  ['ab-12 cd', undefined, 'ab12cd'],
  [undefined, 20, ''],
  ['ＡＢ－１２　３', 20, 'AB123'],
])('cleans up the card number %s', (text, maxLength, number) => {
  expect(cardNumberValidator(text, maxLength)).toBe(number)
})

test('encrypts a card number so that only its user can decrypt it', () => {
  Object.assign(session, {userId: 'u1', isTestHost: false})
  const sent = cardNumberEncrypt('AB12')
  expect(AES256Decrypt(sent, 'u1', settings.userVector, settings.planStoreSalt)).toBe('AB12')
  expect(() => AES256Decrypt(sent, 'u2', settings.userVector, settings.planStoreSalt)).toThrow()
})

const links = [{default: 'A'}, null, {en: 'B'}, {PT_br: 'C'}]
test.each([
  ['en_US', 'B'],
  ['pt_BR', 'C'],
  ['fr_FR', 'A'],
])('returns the link for %s', (language, link) => {
  expect(localizedLink(language, links)).toBe(link)
  expect(localizedLink(language, 'none')).toBe('')
})
