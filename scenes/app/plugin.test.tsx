import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {dispatch, readApp} from '../core/appModel'
import {SceneRoot} from './plugin'

/** Key under which the host app registers smart scenes. */
const MODULE_KEY = 'ZadudidarazUrede'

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

// Clear the cached feature guide.
beforeEach(() => localStorage.clear())

test('opens the screen with the same name as the component', async () => {
  simulatePhone()
  openComponent(SceneRoot, 'ExecutionLog')
  await screen.findByRole('heading', {name: 'ExecutionLog'})
})

test('tracks which screen was shown', async () => {
  const phone = simulatePhone()
  openComponent(SceneRoot, 'ExecutionLog')
  await waitFor(() =>
    expect(phone.records('f_view_homeScreen')).toMatchObject([{screen_name: 'ExecutionLog', module: MODULE_KEY}]),
  )
})

test("starts in the host's language, with its current home and the launch parameters", async () => {
  simulatePhone({language: 'zh-CN', family: familyIds.cabin})
  openComponent(SceneRoot, 'Home', {enter_from: 'Mine'})
  await screen.findByText('智能场景')
  expect(readApp()).toMatchObject({
    language: 'zh_CN',
    familyId: familyIds.cabin,
    // The user doesn't own this home.
    role: 'member',
    enterFrom: 'Mine',
  })
})

test('has the cached feature guide when the first screen opens', async () => {
  simulatePhone()
  const {unmount} = openComponent(SceneRoot, 'Home')
  await waitForFeatureGuide()
  unmount()
  // After a restart, the app state is empty again.
  dispatch.app.update({configGuideList: []})
  openComponent(SceneRoot, 'Home')
  await screen.findByRole('heading', {name: 'Home'})
  expect(readApp().configGuideList).not.toHaveLength(0)
})

test('opens the screen after a tap on "Retry" if a call to the host failed', async () => {
  await startWithRetry()
  screen.getByRole('heading', {name: 'Home'})
})

test('loads the feature guide even if the first start failed', async () => {
  await startWithRetry()
  await waitForFeatureGuide()
})

test('reports a failed start once', async () => {
  const phone = await startWithRetry()
  expect(phone.records('f_error_msg_report')).toHaveLength(1)
})

const waitForFeatureGuide = () => waitFor(() => expect(readApp().configGuideList).not.toHaveLength(0))

async function startWithRetry() {
  const phone = simulatePhone()
  dispatch.app.update({configGuideList: []})
  phone.refuseNextCall({path: 'common/getUserInfo'})
  openComponent(SceneRoot, 'Home')
  await screen.findByRole('alert')
  fireEvent.click(screen.getByText(t('common_retry')))
  await screen.findByRole('heading', {name: 'Home'})
  return phone
}
