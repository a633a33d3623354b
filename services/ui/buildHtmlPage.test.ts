import {initI18n} from '@app/runtime/i18n/initI18n'
import {expect, test} from 'vitest'
import {buildHtmlPage} from './buildHtmlPage'

test.each([
  ['ar-EG', '<p>iPhone: افتح متجر التطبيقات.</p>', 'rtl'],
  ['ar-EG', '<p>Open the store.</p>', 'ltr'],
  ['en-US', '<p>English, العربية and Deutsch.</p>', 'ltr'],
])('in language %s, lays out %s as %s', async (language, text, direction) => {
  await initI18n({tables: {}}, language)
  expect(buildHtmlPage(text)).toContain(`<html dir="${direction}">`)
})
