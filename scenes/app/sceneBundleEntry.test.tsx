import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {readApp} from '../core/appModel'
import {SceneAppRoot} from './sceneBundleEntry'

// The shell alone: the real screens have tests of their own.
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

test("the plug-in opens on the route of its name, in the host's language and for its family", async () => {
  const phone = simulatePhone({language: 'zh-CN', family: '1002'})
  render(<SceneAppRoot component="ExecutionLog" hostProps={{ext: '{"enter_from":"Mine"}'}} />)
  await screen.findByRole('heading', {name: 'ExecutionLog'})
  screen.getByText('智能场景')
  expect(readApp()).toMatchObject({familyId: '1002', role: 'member', language: 'zh_CN', enterFrom: 'Mine'})
  await waitFor(() =>
    expect(sent(phone, 'f_view_homeScreen')).toMatchObject([{screen_name: 'ExecutionLog', module: 'ZadudidarazUrede'}]),
  )
})

test('a host that does not answer is told of and reported once, and asked again on Retry', async () => {
  const phone = simulatePhone()
  phone.refuseNextCall()
  render(<SceneAppRoot component="Home" hostProps={{}} />)
  fireEvent.click(await screen.findByText('Retry'))
  await screen.findByRole('heading', {name: 'Home'})
  expect(sent(phone, 'f_error_msg_report')).toHaveLength(1)
  await waitFor(() => expect(readApp().configGuideList).not.toHaveLength(0))
})
