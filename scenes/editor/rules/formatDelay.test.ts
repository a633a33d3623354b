import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {expect, test} from 'vitest'
import {formatDelay} from './formatDelay'

test.each([
  ['en', 'This action will start after 1min.', 'This action will start after 1min30s.'],
  ['de', 'Diese Aktion startet nach 1Min.', 'Diese Aktion startet nach 1Min.30s.'],
])('ends a delay in "%s" with a single period', async (language, minute, both) => {
  await initI18n({tables: sceneTables}, language)
  expect([formatDelay({minute: 1, second: 0}, true), formatDelay({minute: 1, second: 30}, true)]).toEqual([
    minute,
    both,
  ])
})
