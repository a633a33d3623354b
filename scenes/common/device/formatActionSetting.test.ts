import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {expect, test} from 'vitest'
import {formatActionSetting} from './formatActionSetting'

test.each([
  ['en', 'Temperature: 26°C', 'Temperature: 26°C'],
  ['ar', 'درجة الحرارة: 26°C', 'درجة الحرارة: \u206826°C\u2069'],
  ['ar', 'تشغيل 9:30', 'تشغيل 9:30'],
])('in %s, shows "%s" with the unit on the correct side', async (language, title, text) => {
  await initI18n({tables: sceneTables}, language)
  expect(formatActionSetting({key: 'heat', value: 26, exterior: {enumeration: 'heat', title}}).text).toBe(text)
})
