import {expect, test} from 'vitest'
import {getPunctuation} from './getPunctuation'
import {initI18n} from './initI18n'

const tables = Object.fromEntries(['en', 'fr', 'ja', 'zh_CN'].map(locale => [locale, async () => ({translation: {}})]))

test.each([
  ['en-US', 'Cameras: A, B, well done!'],
  ['fr-FR', 'Cameras\u00a0: A, B, well done\u00a0!'],
  ['ja-JP', 'Cameras：A、B、well done！'],
  ['zh-CN', 'Cameras：A、B，well done！'],
])('uses the punctuation of %s', async (language, text) => {
  await initI18n({tables}, language)
  const {colon, listComma, comma, exclamation} = getPunctuation()
  expect(`Cameras${colon}A${listComma}B${comma}well done${exclamation}`).toBe(text)
})
