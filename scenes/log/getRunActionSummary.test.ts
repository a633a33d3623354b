import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {beforeAll, expect, test} from 'vitest'
import {getRunActionSummary} from './getRunActionSummary'
import type {RunAction} from './runLog'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

test.each<[string, Partial<RunAction>]>([
  ['Enable do not disturb mode', {entityType: 'USER', properties: {DND: 'on'}}],
  ['Disable do not disturb mode', {entityType: 'USER', properties: {DND: 'off'}}],
  // An action of the home mode has the name of the home.
  ['Maple Street', {entityType: 'USER', properties: {FAMILY_ARM: 'home'}}],
  ['Cold outside', {entityType: 'AUTO', name: 'Cold outside'}],
])('an action has the title "%s"', (title, fields) => {
  const action = {entityType: 'DEVICE', exterior: [], cmdProperties: [], ...fields}
  expect(getRunActionSummary(action, 'Maple Street').title).toBe(title)
})
