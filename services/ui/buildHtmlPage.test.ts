import {initI18n} from '@app/runtime/i18n/initI18n'
import {expect, test} from 'vitest'
import {buildHtmlPage} from './buildHtmlPage'

const arabic = 'ar-EG'
const english = 'en-US'

test.each([
  [
    'an Arabic text that begins with a product name from right to left',
    {language: arabic, text: '<p>iPhone: افتح متجر التطبيقات.</p>', direction: 'rtl'},
  ],
  [
    'an untranslated text from left to right in an Arabic app',
    {language: arabic, text: '<p>Open the store.</p>', direction: 'ltr'},
  ],
  [
    'a text with an Arabic word from left to right in an English app',
    {language: english, text: '<p>English, العربية and Deutsch.</p>', direction: 'ltr'},
  ],
])('lays out %s', async (_case, {language, text, direction}) => {
  await initI18n({tables: {}}, language)
  expect(buildHtmlPage(text)).toContain(`<html dir="${direction}">`)
})
