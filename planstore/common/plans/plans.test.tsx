import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {fireEvent, render, screen} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {parseBenefits} from '../../core/records/parseBenefits'
import {parsePlan} from '../../core/records/parsePlan'
import {EquityList} from './EquityList'
import {HubPlanCard} from './HubPlanCard'
import {PlanCard} from './PlanCard'
import {ServiceTipsNotes} from './ServiceTipsNotes'
import {sortAI} from './sortAI'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

test('sorts detection types and drops unknown ones', () => {
  expect(sortAI([{kind: 'pet'}, {kind: 'cat'}, {kind: 'human'}], 'kind')).toEqual([{kind: 'human'}, {kind: 'pet'}])
})

test('shows on the card when the plan renews or how many days are left', () => {
  const plan = {id: 1, grade: 'Entry', serviceTime: 62 * 86_400, bindDeviceNum: 1, allowDeviceNum: 4}
  const {container, rerender} = render(<HubPlanCard strategy={{...plan, renewFlag: true, endTime: '2126/12/31'}} />)
  expect(container.textContent).toBe('Monthly plan *2Renews on: 2126/12/31Cameras: 1/4Auto-renewalLite')
  rerender(<HubPlanCard strategy={{...plan, remaindDays: 3}} />)
  expect(container.textContent).toContain('Days remaining: 3')
})

test('hides the next price once the renewal is canceled', () => {
  const card = (renewFlag: boolean) => (
    <PlanCard strategy={parsePlan({renewFlag, remaindDays: 74})} nextPrice="$124.53" />
  )
  const {container, rerender} = render(card(true))
  expect(container.textContent).toContain('$124.53')
  rerender(card(false))
  expect(container.textContent).toContain('Days remaining: 74')
  expect(container.textContent).not.toContain('$124.53')
})

const benefits = parseBenefits([
  {rightsType: 'storageStrategy', rightsName: 'Storage'},
  {rightsType: 'descriptivealert', rightsName: 'Alerts'},
])

test('opens the description of the tapped benefit', () => {
  const closed = vi.fn()
  render(<EquityList equityList={benefits} onClose={closed} />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByRole('button', {name: 'Alerts'}))
  expect(screen.getByRole('heading').textContent).toBe('Alerts')
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(closed).toHaveBeenCalledOnce()
})

test.each([
  ['that match the benefits', {}, ['* virove', '* Alert']],
  ['except those that a flag turns off', {showSupportDescriptiveAlertRightIntroduce: false}, ['* virove']],
  ['with a different text about AI below a list of benefits', {from: 'EquityList'}, ['* virove', '* AI results']],
])('shows notes %s', (_case, props, starts) => {
  const {container} = render(<ServiceTipsNotes rightsList={benefits} {...props} />)
  const notes = [...(container.firstElementChild?.children ?? [])].map(note => note.textContent ?? '')
  expect(notes.map((note, place) => note.startsWith(starts[place] ?? '-'))).toEqual(starts.map(() => true))
})
