import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {expect, test} from 'vitest'
import {formatActionSetting} from './formatActionSetting'

test('returns no text and no image for an unknown code', () => {
  expect(formatActionSetting({key: 'unknown', value: 'on'})).toEqual({text: '', image: undefined})
})

test("returns the text that a device's own plug-in has stored", () => {
  expect(formatActionSetting({key: 'show', value: 'Clean the kitchen'}).text).toBe('Clean the kitchen')
})

// Invisible characters that keep the text between them in its own order.
const START_ISOLATE = '\u2068'
const END_ISOLATE = '\u2069'

test.each([
  [
    'isolates the value after an Arabic name',
    'ar',
    {
      title: 'درجة الحرارة: 26°C',
      expected: `درجة الحرارة: ${START_ISOLATE}26°C${END_ISOLATE}`,
    },
  ],
  // The colon of a time doesn't separate a name from its value.
  ['leaves an Arabic text with a time unchanged', 'ar', {title: 'تشغيل 9:30', expected: 'تشغيل 9:30'}],
  ['leaves an English text unchanged', 'en', {title: 'Temperature: 26°C', expected: 'Temperature: 26°C'}],
])('%s', async (_case, language, {title, expected}) => {
  await initI18n({tables: sceneTables}, language)
  expect(formatActionSetting({key: 'heat', value: 26, exterior: {enumeration: 'heat', title}}).text).toBe(expected)
})
