import {familyIds} from '@app/workbench/cloud/household/familyIds'
import type {Phone} from '@app/workbench/host/createPhone'
import {openMyScenes} from '@app/workbench/test/openHomeScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'

/** The only scene of the cabin. */
const leaveTheCabin = {id: '5', name: 'Leave the cabin'}

beforeEach(() => localStorage.clear())
afterEach(() => vi.useRealTimers())

test("doesn't run a widget's scene when the user switches to its home an hour later", async () => {
  vi.useFakeTimers({shouldAdvanceTime: true})
  const phone = simulatePhone()
  openFromWidgetOfCabin()
  await screen.findByText('Good night')
  act(() => void vi.advanceTimersByTime(60 * 60_000))
  phone.send('smartScene', {type: 'FAMILY_CHANGE', familyId: familyIds.cabin, role: 'member', name: 'Cabin'})
  await expectNoRunFromWidget(phone)
})

test("doesn't run a widget's scene when the user opens the scenes of its home later", async () => {
  const phone = simulatePhone()
  const {unmount} = openFromWidgetOfCabin()
  await screen.findByText('Good night')
  unmount()
  phone.set({family: familyIds.cabin})
  openMyScenes()
  await expectNoRunFromWidget(phone)
})

// The same list in the host app's tab also receives the widget's message.
test("doesn't run a widget's scene in a list that the AI agent has opened on top of its chat", async () => {
  const phone = simulatePhone({family: familyIds.cabin})
  openMyScenes({enter_from: 'agent'})
  await screen.findByText(leaveTheCabin.name)
  phone.send('smartScene', {type: 'tabChange', from: 'widget', sceneId: leaveTheCabin.id})
  await expectNoRunFromWidget(phone)
})

/** Opens the current home's scenes because a widget on the phone has asked for a scene of another home. */
const openFromWidgetOfCabin = () => openMyScenes({from: 'widget', sceneId: leaveTheCabin.id})

/** Runs the scene by hand, and expects that this is the only run. */
async function expectNoRunFromWidget(phone: Phone) {
  fireEvent.click(await screen.findByRole('button', {name: `${leaveTheCabin.name}: Start`}))
  // A run from the widget would be recorded as 'shortcut'.
  await waitFor(() => expect(phone.records('f_smart_executeScene')).toMatchObject([{from: 'custom'}]))
}
