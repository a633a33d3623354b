import {Toast} from '@app/kits/scene/appKit'
import {getToasts} from '@app/ui/toastMessages'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {late, lostRequest, lostResponse, serverError} from '@app/workbench/cloud/responses'
import type {Phone} from '@app/workbench/host/createPhone'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {pressButton} from '@app/workbench/test/pressButton'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {skipThrottle} from '@app/workbench/test/skipThrottle'
import {pressBack} from '@app/workbench/web/BackHandler'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {SceneRoot} from '../app/plugin'
// Preload the screens so that they open before the tests time out.
import './ScheduleAdd'
import './ScheduleConfig'
import './ScheduleEnable'
import {applyScheduleRange, createDefaultPlan, encodeArmedSchedule} from './weekPlan'

const GET_HOME_MODE = 'iot.smart.GetArmedGroup'
const GET_SCHEDULE = 'iot.smart.GetArmedSchedule'
const UPDATE_SCHEDULE = 'iot.smart.UpdateArmedSchedule'
/** Longer than a fetched schedule counts as fresh, so it's refetched when the user returns. */
const LONG_ABSENCE_MS = 60_000
/** Has the server return a home mode without a schedule. */
const noSchedule = {answers: {[GET_HOME_MODE]: {}}}

// Days of the schedule, 1 being Sunday.
const MONDAY = 2
const SATURDAY = 7

beforeEach(skipThrottle)
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
  Toast.remove()
})

const openSchedule = () => openComponent(SceneRoot, 'ScheduleConfig')
/** Finds a range in the chart, such as "Mon 00:00-24:00 Armed". The sample home is always armed. */
const findRange = (label: string) => screen.findByRole('button', {name: label})

/** Starts to disarm the home for a whole day, without saving it. */
async function disarm(day: string) {
  await pressButton('Add')
  fireEvent.click(await screen.findByRole('radio', {name: 'Disarmed'}))
  fireEvent.click(screen.getByRole('checkbox', {name: day}))
}

/** Changes the sample home's schedule on the server, as another phone does. `expression` has the armed times. */
const storeSchedule = (phone: Phone, expression: string[][]) =>
  phone.callCloud(UPDATE_SCHEDULE, {familyId: familyIds.mapleStreet, scheduleId: 31, expression})

/** Returns the armed times of a home that is disarmed on one day. `utcOffset` is in minutes. */
function disarmedOn(day: number, utcOffset = 0) {
  const fromMidnightToMidnight = [0, 0, 0, 0] as const
  const plan = applyScheduleRange(createDefaultPlan(), 'disarm', fromMidnightToMidnight, [day])
  return encodeArmedSchedule(plan, utcOffset)
}

test("only offers to refresh if the schedule can't be fetched", async () => {
  const phone = simulatePhone()
  await phone.cloud({nextAnswers: {[GET_SCHEDULE]: lostRequest}})
  openSchedule()
  const refresh = await screen.findByRole('button', {name: 'Refresh'})
  expect(screen.queryByRole('button', {name: 'Add'})).toBeNull()
  fireEvent.click(refresh)
  await findRange('Mon 00:00-24:00 Armed')
})

test("doesn't save a range while the latest schedule can't be fetched", async () => {
  const phone = simulatePhone()
  openSchedule()
  await disarm('Mon')
  await phone.cloud({nextAnswers: {[GET_SCHEDULE]: lostRequest}})
  await pressButton('Save')
  await screen.findByText('Failed to save')
  expect(phone.requests(UPDATE_SCHEDULE)).toEqual([])
  await pressButton('Save')
  await findRange('Mon 00:00-24:00 Disarmed')
})

test('stays on the schedule screen if the user goes back while the schedule is being created', async () => {
  const phone = simulatePhone()
  await phone.cloud(noSchedule)
  openSchedule()
  // This button only opens another screen, whose button with the same text creates the schedule.
  await pressButton('Create Schedule')
  await screen.findByRole('heading', {name: 'Arm/Disarm Schedule'})
  // Remove `noSchedule`, so that the server returns the schedule once it has been created.
  await phone.cloud({answers: {}, delayMs: 500})
  await pressButton('Create Schedule')
  act(() => void pressBack())
  await findRange('Mon 00:00-24:00 Armed')
  // Each screen has a heading, even if it's covered, so a single one means that no other screen is open.
  expect(screen.getAllByRole('heading', {hidden: true})).toHaveLength(1)
})

test("doesn't create a second schedule when the user goes back and presses the button again", async () => {
  const phone = simulatePhone()
  openComponent(SceneRoot, 'ScheduleEnable')
  await pressButton('Create Schedule')
  await findRange('Mon 00:00-24:00 Armed')
  act(() => void pressBack())
  await waitFor(() => expect(screen.queryByRole('button', {name: 'Mon 00:00-24:00 Armed'})).toBeNull())
  await pressButton('Create Schedule')
  await findRange('Mon 00:00-24:00 Armed')
  expect(phone.requests('iot.smart.CreateArmedSchedule')).toHaveLength(1)
})

test('reports an unreadable schedule and lets the user create a new one', async () => {
  const phone = simulatePhone()
  await storeSchedule(phone, [['night', 'morning']])
  openSchedule()
  await screen.findByText("The saved schedule can't be read. Please create it again.")
  await pressButton('Create Schedule')
  fireEvent.click(await screen.findByRole('checkbox', {name: 'Mon'}))
  await pressButton('Save')
  // The new schedule arms the home only at the times that were added.
  await findRange('Mon 00:00-24:00 Armed')
  await findRange('Tue 00:00-24:00 Disarmed')
})

test("doesn't report a new schedule as unreadable when the server has no data for it yet", async () => {
  const phone = simulatePhone()
  await phone.cloud({answers: {[GET_SCHEDULE]: {expression: ''}}})
  openSchedule()
  await screen.findByText(/^If you prefer to automatically switch/)
  await pressButton('Create Schedule')
  await screen.findByRole('checkbox', {name: 'Mon'})
})

/**
 * Opens a schedule that disarms the home on Monday in India, where the phone is, too. In Japan, all its times are 3.5
 * hours later.
 */
async function openScheduleInIndia() {
  const phone = simulatePhone()
  vi.stubEnv('TZ', 'Asia/Kolkata')
  await storeSchedule(phone, disarmedOn(MONDAY, 5.5 * 60))
  openSchedule()
  await findRange('Mon 00:00-24:00 Disarmed')
}

test('shows the schedule in the new time zone when the user returns after a journey', async () => {
  await openScheduleInIndia()
  vi.stubEnv('TZ', 'Asia/Tokyo')
  leaveAndReturn('ScheduleConfig')
  await findRange('Mon 03:30-24:00 Disarmed')
})

test("doesn't shift the schedule when a range is added in another time zone", async () => {
  await openScheduleInIndia()
  vi.stubEnv('TZ', 'Asia/Tokyo')
  await disarm('Wed')
  await pressButton('Save')
  await findRange('Wed 00:00-24:00 Disarmed')
  await findRange('Mon 03:30-24:00 Disarmed')
})

// Some phones send no pause event if they were only locked.
test('updates a range from the previous time zone when it is pressed, instead of editing it', async () => {
  await openScheduleInIndia()
  vi.stubEnv('TZ', 'Asia/Tokyo')
  await pressButton('Mon 00:00-24:00 Disarmed')
  await pressButton('Mon 03:30-24:00 Disarmed')
  await screen.findByRole('heading', {name: 'Edit Schedule'})
})

test("doesn't offer to create a schedule that was created elsewhere while the user was away", async () => {
  const phone = simulatePhone()
  await phone.cloud(noSchedule)
  openSchedule()
  await screen.findByRole('button', {name: 'Create Schedule'})
  await phone.cloud({answers: {}})
  vi.setSystemTime(Date.now() + LONG_ABSENCE_MS)
  leaveAndReturn('ScheduleConfig')
  expect(screen.queryByRole('button', {name: 'Create Schedule'})).toBeNull()
  await findRange('Mon 00:00-24:00 Armed')
})

test('keeps the schedule visible and editable when switching it off fails offline', async () => {
  const phone = simulatePhone()
  openSchedule()
  await findRange('Mon 00:00-24:00 Armed')
  phone.set({network: 'none'})
  fireEvent.click(screen.getByRole('switch', {name: 'Schedule'}))
  await screen.findByText('Failed to disable the scene. Please try again.')
  screen.getByRole('button', {name: 'Mon 00:00-24:00 Armed'})
  await pressButton('Add')
  await screen.findByRole('radio', {name: 'Disarmed'})
})

test('shows a schedule changed on another phone once the network is back', async () => {
  const phone = simulatePhone()
  openSchedule()
  await findRange('Mon 00:00-24:00 Armed')
  await storeSchedule(phone, disarmedOn(MONDAY))
  vi.useFakeTimers({shouldAdvanceTime: true, now: Date.now() + LONG_ABSENCE_MS})
  phone.set({network: 'none'})
  leaveAndReturn('ScheduleConfig')
  // Let the refetch fail before the network is back.
  await act(() => vi.advanceTimersByTimeAsync(100))
  phone.set({network: 'WiFi'})
  // The screen retries 3 seconds after the failure.
  await act(() => vi.advanceTimersByTimeAsync(3000))
  await findRange('Mon 00:00-24:00 Disarmed')
})

test('adds a range to the schedule that another phone has saved in the meantime', async () => {
  const phone = simulatePhone()
  openSchedule()
  await disarm('Mon')
  await storeSchedule(phone, disarmedOn(SATURDAY))
  await pressButton('Save')
  await findRange('Mon 00:00-24:00 Disarmed')
  await findRange('Sat 00:00-24:00 Disarmed')
})

test('removes a range that was saved without a response when the user changes its day', async () => {
  const phone = simulatePhone()
  openSchedule()
  await disarm('Mon')
  await phone.cloud({answers: {[UPDATE_SCHEDULE]: lostResponse}})
  await pressButton('Save')
  await screen.findByText('Failed to save')
  await phone.cloud({answers: {}})
  fireEvent.click(screen.getByRole('checkbox', {name: 'Tue'}))
  fireEvent.click(screen.getByRole('checkbox', {name: 'Mon'}))
  await pressButton('Save')
  await findRange('Tue 00:00-24:00 Disarmed')
  await findRange('Mon 00:00-24:00 Armed')
})

test('adds a range to the schedule fetched earlier if the server returns none', async () => {
  const phone = simulatePhone()
  await storeSchedule(phone, disarmedOn(SATURDAY))
  openSchedule()
  await disarm('Mon')
  await phone.cloud({nextAnswers: {[GET_SCHEDULE]: {}}})
  await pressButton('Save')
  await findRange('Mon 00:00-24:00 Disarmed')
  await findRange('Sat 00:00-24:00 Disarmed')
})

test.each([
  ['has been fetched', late(1000)],
  ['turns out to be unavailable', late(1000, serverError)],
])('saves nothing and shows no message if the user leaves before the schedule %s', async (_case, answer) => {
  const phone = simulatePhone()
  openSchedule()
  await disarm('Mon')
  await phone.cloud({nextAnswers: {[GET_SCHEDULE]: answer}})
  vi.useFakeTimers({shouldAdvanceTime: true})
  await pressButton('Save')
  await pressButton('Back')
  await pressButton('Exit')
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(phone.requests(UPDATE_SCHEDULE)).toEqual([])
  expect(getToasts()).toEqual([])
})
