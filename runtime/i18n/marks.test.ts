import {expect, test} from 'vitest'
import {initI18n} from './initI18n'
import {marks} from './marks'

const tables = Object.fromEntries(['en', 'fr', 'ja', 'zh_CN'].map(locale => [locale, async () => ({translation: {}})]))

test.each([
  ['en-US', 'Cameras: 2, well done!'],
  ['fr-FR', 'Cameras\u00a0: 2, well done\u00a0!'],
  ['ja-JP', 'Cameras：2、well done！'],
  ['zh-CN', 'Cameras：2，well done！'],
])('%s has marks of its own', async (language, text) => {
  await initI18n({tables}, language)
  const {colon, comma, exclamation} = marks()
  expect(`Cameras${colon}2${comma}well done${exclamation}`).toBe(text)
})
