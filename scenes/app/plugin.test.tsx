import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {dispatch, readApp} from '../core/appModel'
import {SceneRoot} from './plugin'

// Test only the plug-in's shell, as the real screens have their own tests.
vi.mock('./routes', () => {
  const screen = async () => PlainScreen
  return {routes: {Home: screen, ExecutionLog: screen}}
})

const PlainScreen = ({route}: {route: {name: string}}) => (
  <PerformanceMeasureView screenName={route.name} interactive>
    <h1>{route.name}</h1>
    {t('smart_scene')}
  </PerformanceMeasureView>
)

const sent = (phone: ReturnType<typeof simulatePhone>, event: string) =>
  phone
    .entries('record')
    .map(({record}) => record)
    .filter(({event_id}) => event_id === event)

test("opens the screen with the same name as the component, in the host's language and for its current home", async () => {
  const phone = simulatePhone({language: 'zh-CN', family: '1002'})
  openComponent(SceneRoot, 'ExecutionLog', {enter_from: 'Mine'})
  await screen.findByRole('heading', {name: 'ExecutionLog'})
  screen.getByText('智能场景')
  expect(readApp()).toMatchObject({familyId: '1002', role: 'member', language: 'zh_CN', enterFrom: 'Mine'})
  await waitFor(() =>
    expect(sent(phone, 'f_view_homeScreen')).toMatchObject([{screen_name: 'ExecutionLog', module: 'ZadudidarazUrede'}]),
  )
})

test('has the cached feature guide when the first screen opens', async () => {
  simulatePhone()
  const {unmount} = openComponent(SceneRoot, 'Home')
  await waitFor(() => expect(readApp().configGuideList).not.toHaveLength(0))
  unmount()
  dispatch.app.update({configGuideList: []})
  openComponent(SceneRoot, 'Home')
  await screen.findByRole('heading', {name: 'Home'})
  expect(readApp().configGuideList).not.toHaveLength(0)
})

test('shows and reports a host failure once, and opens the screen after Retry', async () => {
  const phone = simulatePhone()
  phone.refuseNextCall()
  openComponent(SceneRoot, 'Home')
  await screen.findByRole('alert')
  fireEvent.click(screen.getByText(t('common_retry')))
  await screen.findByRole('heading', {name: 'Home'})
  expect(sent(phone, 'f_error_msg_report')).toHaveLength(1)
  await waitFor(() => expect(readApp().configGuideList).not.toHaveLength(0))
})
