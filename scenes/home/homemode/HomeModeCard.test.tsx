import {late, lostRequest, lostResponse} from '@app/workbench/cloud/responses'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openMyScenes} from '@app/workbench/test/openHomeScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {ExecuteStatus} from '../../core/executeStatus'
import {CHECK_PAUSES_MS} from '../run/repeatCheck'
import {LOG_TIMEOUT_MS} from './runHomeMode'

const RUN = 'iot.smart.TriggerScene'
const FETCH_LAST_RUN = 'iot.smart.QueryArmedExecuteStatus'
const FETCH_LOG = 'iot.smart.GetSmartSceneLog'
const FETCH_SCENES = 'iot.smart.GetMixtureHomeList'
const FETCH_HOME_MODE = 'iot.smart.GetArmedGroup'

/** Longer than any test waits. */
const FOREVER_MS = 10 * 60_000

// Clear the cached time of the last arming.
beforeEach(() => localStorage.clear())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const findArmButton = () => screen.findByRole('button', {name: 'Armed: Start'})
const findSuccess = () => screen.findByRole('img', {name: 'Performed'})
const findFailure = () => screen.findByRole('img', {name: 'Failed to perform'})

/** Opens the sample home, which the user has armed before, and waits until the card knows that. */
async function openArmedHome() {
  const phone = simulatePhone({edition: 'mainland'})
  const {unmount} = openMyScenes()
  await screen.findByText(/Manually enabled/)
  return {phone, unmount, armButton: await findArmButton()}
}

/** Status of a home that is armed at this moment. */
const createArmedStatus = () => ({executeStatus: 'armed', executeTime: Date.now(), triggerType: 'manual'})

test('shows a failure after a lost request if it is unknown when the home was last armed', async () => {
  const phone = simulatePhone({edition: 'mainland'})
  await phone.cloud({nextAnswers: {[FETCH_LAST_RUN]: lostRequest}})
  openMyScenes()
  const armButton = await findArmButton()
  await waitFor(() => expect(phone.requests(FETCH_LAST_RUN)[0]?.status).toBe(0))
  await phone.cloud({nextAnswers: {[RUN]: lostRequest}})
  fireEvent.click(armButton)
  // The server says that the home is armed, but it has been since yesterday.
  await findFailure()
})

// After a lost response, the card checks several times whether the time of the last arming has changed. If so, it looks
// for errors in the log. If not, it shows a failure.

test.each<[string, {firstStatus: object}]>([
  ['the connection is still down at first', {firstStatus: lostRequest}],
  [
    'the first check finds it disarmed by the schedule',
    {firstStatus: {executeStatus: 'disarmed', executeTime: Date.now(), triggerType: 'auto'}},
  ],
])('shows the home as armed if a later check finds it armed, even if %s', async (_case, {firstStatus}) => {
  const {phone, armButton} = await openArmedHome()
  phone.clearLog()
  await phone.cloud({answers: {[RUN]: lostResponse, [FETCH_LAST_RUN]: firstStatus}})
  fireEvent.click(armButton)
  await waitFor(() => expect(phone.requests(FETCH_LAST_RUN)).toHaveLength(1))
  await phone.cloud({answers: {[FETCH_LAST_RUN]: createArmedStatus()}})
  await findSuccess()
})

interface SlowRun {
  /**
   * Time after the tap during which all status requests get lost. Shorter than all of `CHECK_PAUSES_MS` together, so
   * that another check follows.
   */
  offlineMs: number
  /** Time that the server takes to respond to each check. */
  responseMs?: number
  /** Response to the request for the log. */
  log?: object
}

test.each<[string, SlowRun]>([
  ['status requests are slow', {offlineMs: 2500, responseMs: 500}],
  ['the connection stays down for 3 seconds', {offlineMs: 3000}],
  ["the log doesn't respond, either", {offlineMs: 3000, log: late(FOREVER_MS)}],
])('shows the home as armed after a lost response, even if %s', async (_case, run) => {
  const {offlineMs, responseMs = 0, log = {}} = run
  const {phone, armButton} = await openArmedHome()
  await phone.cloud({answers: {[RUN]: lostResponse, [FETCH_LAST_RUN]: late(responseMs, lostRequest)}})
  vi.useFakeTimers()
  fireEvent.click(armButton)
  await act(() => vi.advanceTimersByTimeAsync(offlineMs))
  await phone.cloud({answers: {[FETCH_LAST_RUN]: late(responseMs, createArmedStatus()), [FETCH_LOG]: log}})
  // The next check finds the home armed, and the card then waits for the log.
  const longestPauseMs = Math.max(...CHECK_PAUSES_MS)
  await act(() => vi.advanceTimersByTimeAsync(longestPauseMs + LOG_TIMEOUT_MS))
  screen.getByRole('img', {name: 'Performed'})
})

test('shows the home as armed after a lost response, even if its status could not be refetched before', async () => {
  const {phone, armButton} = await openArmedHome()
  await phone.cloud({nextAnswers: {[FETCH_LAST_RUN]: lostRequest}})
  leaveAndReturn('Home')
  await waitFor(() => expect(phone.requests(FETCH_LAST_RUN).at(-1)?.status).toBe(0))
  await phone.cloud({nextAnswers: {[RUN]: lostResponse}})
  fireEvent.click(armButton)
  await findSuccess()
})

test('shows a failure after a lost response if the log says that a device refused to be armed', async () => {
  const {phone, armButton} = await openArmedHome()
  // Freeze the clock, so that the log entry has the time at which the run started.
  vi.setSystemTime(Date.now())
  const executeTime = Math.floor(Date.now() / 1000)
  const logs = [{id: 1, sceneName: 'Arm', executeTime, executeStatus: ExecuteStatus.PartlyDone}]
  // The log is slow, but responds within `LOG_TIMEOUT_MS`.
  const slowLog = late(1500, {executeLogs: [{executeTimeDay: '2026-03-09', logs}]})
  await phone.cloud({nextAnswers: {[RUN]: lostResponse}, answers: {[FETCH_LOG]: slowLog}})
  fireEvent.click(armButton)
  await findFailure()
})

test('cancels a slow request to arm the home when the user disarms it', async () => {
  const {phone, armButton} = await openArmedHome()
  vi.useFakeTimers()
  // The host app takes a second to return the data for signing the first request.
  phone.breakHost({'common/getOauthInfo': {delayMs: 1000}})
  fireEvent.click(armButton)
  phone.repairHost()
  fireEvent.click(screen.getByRole('button', {name: 'Back home: Start'}))
  // Also wait until the card has stopped checking whether the home is armed.
  await act(() => vi.advanceTimersByTimeAsync(6000))
  screen.getByText(/Manually enabled Disarmed mode/)
  expect(screen.queryByRole('img', {name: 'Failed to perform'})).toBeNull()
})

test('shows the cached time of the last arming without waiting for the server', async () => {
  const {phone, unmount} = await openArmedHome()
  unmount()
  await phone.cloud({delayMs: FOREVER_MS})
  openMyScenes()
  await screen.findByText(/Manually enabled/)
})

test("doesn't show the cached status as the current one if the server can't be reached", async () => {
  const {phone, unmount} = await openArmedHome()
  unmount()
  await phone.cloud({answers: {[FETCH_LAST_RUN]: lostRequest}})
  openMyScenes()
  await screen.findByText('Network error, please refresh and try again.')
  expect(screen.queryByText(/Manually enabled/)).toBeNull()
})

test('shows a failure after a lost request if only the cached status is known, which may be outdated', async () => {
  const {phone, unmount} = await openArmedHome()
  unmount()
  // The home is armed again after the card has cached its status. This must not count as the result of the tap.
  const statusBeforeTap = createArmedStatus()
  phone.clearLog()
  // Never answer the first request for the status, so that the card only knows the cached one.
  await phone.cloud({nextAnswers: {[FETCH_LAST_RUN]: late(FOREVER_MS)}})
  openMyScenes()
  const armButton = await findArmButton()
  await waitFor(() => expect(phone.requests(FETCH_LAST_RUN)).toHaveLength(1))
  await phone.cloud({answers: {[RUN]: lostRequest, [FETCH_LAST_RUN]: statusBeforeTap}})
  fireEvent.click(armButton)
  await findFailure()
})

test.each([
  ['on the next day', {change: () => vi.setSystemTime('2026-03-10T06:00Z'), text: /^2026-03-08\s+11:30:00/}],
  ['in another time zone', {change: () => vi.stubEnv('TZ', 'Asia/Tokyo'), text: /^Yesterday\s+15:00:00/}],
])('updates the time of the last arming when the user returns %s', async (_case, {change, text}) => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  // The sample home was armed exactly a day earlier. 06:00 UTC is 11:30 in India and 15:00 in Japan.
  vi.setSystemTime('2026-03-09T06:00Z')
  simulatePhone({edition: 'mainland'})
  openMyScenes()
  await screen.findByText(/^Yesterday\s+11:30:00/)
  change()
  leaveAndReturn('Home')
  await screen.findByText(text)
})

test('shows only one error if neither the scenes nor the home mode can be loaded', async () => {
  const phone = await openWithoutConnection()
  await waitFor(() => expect(phone.requests(FETCH_HOME_MODE)[0]?.status).toBe(0))
  // This fails if the home mode card shows the same error as the list of scenes.
  screen.getByText('Network error, please refresh and try again.')
})

test('reloads the home mode, too, when the user refreshes the scenes', async () => {
  const phone = await openWithoutConnection()
  await phone.cloud({answers: {}})
  fireEvent.click(screen.getByText('Refresh'))
  await findArmButton()
})

async function openWithoutConnection() {
  const phone = simulatePhone({edition: 'mainland'})
  await phone.cloud({answers: {[FETCH_SCENES]: lostRequest, [FETCH_HOME_MODE]: lostRequest}})
  openMyScenes()
  await screen.findByText('Refresh')
  return phone
}
