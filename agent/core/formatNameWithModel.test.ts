import {initI18n} from '@app/runtime/i18n/initI18n'
import {agentTables} from '@app/texts/agent/tables'
import {afterAll, expect, test} from 'vitest'
import {formatNameWithModel} from './formatNameWithModel'

const texts = {tables: agentTables}
afterAll(() => initI18n(texts, 'en'))

test.each([
  ['en', {name: 'Garden', detail: 'KIT-100'}, 'Garden (KIT-100)'],
  ['zh-CN', {name: '花园', detail: 'KIT-100'}, '花园（KIT-100）'],
  ['en', {name: 'Cabin'}, 'Cabin'],
])('%s: formats %o as "%s"', async (language, subject, text) => {
  await initI18n(texts, language)
  expect(formatNameWithModel(subject)).toBe(text)
})
