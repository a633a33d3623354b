import {expect, test} from 'vitest'
import {checkEmail} from './textChecks'

test.each([
  ['anna.b-c@mail.example.org', true],
  ['anna@example', false],
  ['anna@example.o', false],
  ['anna b@example.org', false],
  ['@example.org', false],
])('%s is an e-mail address: %s', (text, expected) => expect(checkEmail(text)).toBe(expected))
