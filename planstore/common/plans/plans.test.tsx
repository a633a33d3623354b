import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {OverlayHost} from '@app/ui/OverlayHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {beforeEach, expect, test, vi} from 'vitest'
import {readPlan} from '../../core/records/readPlan'
import {EquityList} from './EquityList'
import {HubPlanCard} from './HubPlanCard'
import {PlanCard} from './PlanCard'
import {ServiceTipsNotes} from './ServiceTipsNotes'
import {sortAI} from './sortAI'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

test('kinds of detection in their order', () => {
  expect(sortAI([{kind: 'pet'}, {kind: 'cat'}, {kind: 'human'}], 'kind')).toEqual([{kind: 'human'}, {kind: 'pet'}])
})

test('a card says how its plan goes on', () => {
  const plan = {id: 1, grade: 'Entry', serviceTime: 62 * 86_400, bindDeviceNum: 1, allowDeviceNum: 4}
  const {container, rerender} = render(<HubPlanCard strategy={{...plan, renewFlag: true, endTime: '2126/12/31'}} />)
  expect(container.textContent).toBe('Monthly plan *2Renews on: 2126/12/31Cameras: 1/4Auto-renewalLite')
  rerender(<HubPlanCard strategy={{...plan, remaindDays: 3}} />)
  expect(container.textContent).toContain('Days remaining: 3')
})

test('a plan whose renewal has just been cancelled has no next price', () => {
  const card = (renewFlag: boolean) => (
    <PlanCard strategy={readPlan({renewFlag, remaindDays: 74})} nextPrice="$124.53" />
  )
  const {container, rerender} = render(card(true))
  expect(container.textContent).toContain('$124.53')
  rerender(card(false))
  expect(container.textContent).toContain('Days remaining: 74')
  expect(container.textContent).not.toContain('$124.53')
})

const benefits = [
  null,
  {rightsType: 'storageStrategy', rightsName: 'Storage'},
  {rightsType: 'descriptivealert', rightsName: 'Alerts'},
]

test('each benefit opens its own description', () => {
  const size = {width: 390, height: 844}
  const metrics = {frame: {x: 0, y: 0, ...size}, insets: {top: 0, right: 0, bottom: 0, left: 0}}
  const closed = vi.fn()
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <OverlayHost>
        <EquityList equityList={benefits} onClose={closed} />
      </OverlayHost>
    </SafeAreaProvider>,
  )
  fireEvent.click(screen.getByRole('button', {name: 'Alerts'}))
  expect(screen.getByRole('heading').textContent).toBe('Alerts')
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(closed).toHaveBeenCalledOnce()
})

test.each([
  ['a list tells by itself', {}, ['* virove', '* Alert']],
  ['the page knows better', {showSupportDescriptiveAlertRightIntroduce: false}, ['* virove']],
  ['below benefits', {from: 'EquityList'}, ['* virove', '* AI results']],
])('notes: %s', (_case, props, starts) => {
  const {container} = render(<ServiceTipsNotes rightsList={benefits} {...props} />)
  const notes = [...(container.firstElementChild?.children ?? [])].map(note => note.textContent ?? '')
  expect(notes.map((note, place) => note.startsWith(starts[place] ?? '-'))).toEqual(starts.map(() => true))
})
