import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {parsePlan} from '../../core/records/parsePlan'
import {UnusedPlanRow} from './UnusedPlanRow'

await initI18n({tables: planStoreTables}, 'en-US')

test.each([
  [undefined, 'can be chosen'],
  ['true', 'can be chosen'],
  [false, 'is off'],
  ['false', 'is off'],
])('a plan with `deviceSupport: %s` %s', (deviceSupport, expected) => {
  simulatePhone()
  render(<UnusedPlanRow plan={parsePlan({grade: 'basic', deviceSupport})} isChosen={false} onPress={() => {}} />)
  const isOff = screen.getByRole('checkbox').getAttribute('aria-disabled') === 'true'
  expect(isOff ? 'is off' : 'can be chosen').toBe(expected)
})
