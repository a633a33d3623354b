import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {parsePlan} from '../../core/records/parsePlan'
import {UnusedPlanRow} from './UnusedPlanRow'

await initI18n({tables: planStoreTables}, 'en-US')

function renderRow(deviceSupport: unknown) {
  simulatePhone()
  render(<UnusedPlanRow plan={parsePlan({grade: 'basic', deviceSupport})} isChosen={false} onPress={() => {}} />)
  return screen.getByRole('checkbox')
}

test.each([undefined, 'true'])('lets the user choose a plan with `deviceSupport: %s`', deviceSupport => {
  expect(renderRow(deviceSupport).getAttribute('aria-disabled')).not.toBe('true')
})

test.each([false, 'false'])('disables a plan that the server marks as unsupported by %j', deviceSupport => {
  expect(renderRow(deviceSupport).getAttribute('aria-disabled')).toBe('true')
})
