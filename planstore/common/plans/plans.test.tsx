import {edition} from '@app/runtime/edition'
import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {OverlayHost} from '@app/ui/OverlayHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {beforeEach, expect, test, vi} from 'vitest'
import {benefitIcon} from '../../core/benefitIcon'
import {picture} from '../../core/pictures'
import {EquityList} from './EquityList'
import {gradeTitle} from './gradeTitle'
import {HubPlanCard} from './HubPlanCard'
import {ServiceTipsNotes} from './ServiceTipsNotes'
import {sortAI} from './sortAI'
import {WithTheme} from './WithTheme'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

test('a grade has its own colours and pictures; an unknown one those of Basic', () => {
  const basic = WithTheme()
  expect(basic).toMatchObject({textColor: '#4D6182', strategyLabelColors: ['#3C7CE11A', '#3C7CE133']})
  expect(basic.cardImage.uri).toBe('https://front.example/webfrontstatic/70/protect-rn/app/Card_Basic_2x.png')
  expect(WithTheme('PRO').promotionButtonBg).toEqual(['#C76262', '#C76262'])
  expect([WithTheme('Gold'), WithTheme('toString')]).toEqual([basic, basic])

  vi.spyOn(edition.config, 'themeColor', 'get').mockReturnValue('#123456')
  expect([WithTheme('normal').strategyAccompany, WithTheme().goodsSelect]).toEqual(['#12345680', '#3C7CE1'])
})

test('pictures have names of their own, and icons of benefits differ by grade', () => {
  const fileOf = (source?: {uri: string}) => source?.uri.replace(/^.*\//, '')
  expect([picture('bg_plus'), picture('Bg_Entry_ActivatePlan_Choose')].map(fileOf)).toEqual([
    'bg_plus.png',
    'bg_selectplan_min.png',
  ])
  const icons = [
    ['Plus', 'inspection'],
    ['pro', 'inspectionStrategy'],
    ['pro', 'inspection'],
    ['starter', 'gifStrategy'],
  ].map(([grade = '', benefit]) => fileOf(benefitIcon(grade, benefit)))
  expect(icons).toEqual(['plusEquityIcon_inspection.png', 'Icon_Pro_inspection_2x.png', undefined, undefined])
})

test('names of grades, and kinds of detection in their order', () => {
  expect(['ENTRY', 'starter', 'constructor', undefined].map(gradeTitle)).toEqual(['Lite', 'Starter', 'Constructor', ''])
  expect(sortAI([{kind: 'pet'}, {kind: 'cat'}, {kind: 'human'}], 'kind')).toEqual([{kind: 'human'}, {kind: 'pet'}])
})

test('a card says how its plan goes on', () => {
  const plan = {id: 1, grade: 'Entry', serviceTime: 62 * 86_400, bindDeviceNum: 1, allowDeviceNum: 4}
  const {container, rerender} = render(<HubPlanCard strategy={{...plan, renewFlag: true, endTime: '2026/12/31'}} />)
  expect(container.textContent).toBe('Monthly plan *2Renews on: 2026/12/31Cameras: 1/4Auto-renewalLite')
  rerender(<HubPlanCard strategy={{...plan, remaindDays: 3}} />)
  expect(container.textContent).toContain('Days remaining: 3')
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
