import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {expect, test} from 'vitest'
import {formatDelay} from './formatDelay'

const oneMinute = {minute: 1, second: 0}
const oneMinuteThirty = {minute: 1, second: 30}

test.each([
  ['en', {delay: oneMinute, text: 'This action will start after 1min.'}],
  ['en', {delay: oneMinuteThirty, text: 'This action will start after 1min30s.'}],
  // The German abbreviation "Min." has a period of its own.
  ['de', {delay: oneMinute, text: 'Diese Aktion startet nach 1Min.'}],
  ['de', {delay: oneMinuteThirty, text: 'Diese Aktion startet nach 1Min.30s.'}],
])('ends a delay in "%s" with a single period: %j', async (language, {delay, text}) => {
  await initI18n({tables: sceneTables}, language)
  const isFirstAction = true
  expect(formatDelay(delay, isFirstAction)).toBe(text)
})
