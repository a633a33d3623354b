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
import {sortAI} from './unusedSortAI'

await initI18n({tables: planStoreTables}, 'en-US')
// The cards load their images from this host.
beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

test('sorts detection types and drops unknown ones', () => {
  expect(sortAI([{kind: 'pet'}, {kind: 'cat'}, {kind: 'human'}], 'kind')).toEqual([{kind: 'human'}, {kind: 'pet'}])
})

const TWO_MONTHS_SECONDS = 62 * 86_400
const planForFour = {id: 1, grade: 'Entry', serviceTime: TWO_MONTHS_SECONDS, bindDeviceNum: 1, allowDeviceNum: 4}

test('shows the duration, renewal, cameras and grade of a plan on its card', () => {
  render(<HubPlanCard strategy={{...planForFour, renewFlag: true, endTime: '2126/12/31'}} />)
  screen.getByText('Monthly plan *2')
  screen.getByText('Renews on: 2126/12/31')
  screen.getByText('Auto-renewal')
  // Users know the grade "Entry" by this name.
  screen.getByText('Lite')
  expect(screen.getByText(/^Cameras/).textContent).toBe('Cameras: 1/4')
})

test("shows the days left on the card of a plan that doesn't renew", () => {
  render(<HubPlanCard strategy={{...planForFour, remaindDays: 3}} />)
  screen.getByText('Days remaining: 3')
})

test('hides the next price once the renewal is canceled', () => {
  const createCard = (renewFlag: boolean) => (
    <PlanCard strategy={parsePlan({renewFlag, remaindDays: 74})} nextPrice="$124.53" />
  )
  const {rerender} = render(createCard(true))
  screen.getByText(/\$124\.53/)
  rerender(createCard(false))
  expect(screen.queryByText(/\$124\.53/)).toBeNull()
})

const benefits = parseBenefits([
  {rightsType: 'storageStrategy', rightsName: 'Storage'},
  {rightsType: 'descriptivealert', rightsName: 'Alerts'},
])

test('opens the description of the tapped benefit', () => {
  render(<EquityList equityList={benefits} />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByRole('button', {name: 'Alerts'}))
  expect(screen.getByRole('heading').textContent).toBe('Alerts')
})

test('calls `onClose` when the user closes a description', () => {
  const onClose = vi.fn()
  render(<EquityList equityList={benefits} onClose={onClose} />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByRole('button', {name: 'Alerts'}))
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(onClose).toHaveBeenCalledOnce()
})

/** Note about products of other brands, shown for every plan. Starts with the brand's own name. */
const brandNote = expect.stringMatching(/^\* virove/)
const alertNote = expect.stringMatching(/^\* Alert/)
const aiResultNote = expect.stringMatching(/^\* AI results/)

test.each([
  ['notes that match the benefits', {props: {}, notes: [brandNote, alertNote]}],
  ['no note that a flag turns off', {props: {showSupportDescriptiveAlertRightIntroduce: false}, notes: [brandNote]}],
  ['another note about AI below a list of benefits', {props: {from: 'EquityList'}, notes: [brandNote, aiResultNote]}],
])('shows %s', (_case, {props, notes}) => {
  render(<ServiceTipsNotes rightsList={benefits} {...props} />)
  expect(screen.getAllByText(/./).map(note => note.textContent)).toEqual(notes)
})
