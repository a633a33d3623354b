import {openComponent} from '@app/workbench/test/openComponent'
import {signIn} from '@app/workbench/test/signIn'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {caches} from '../../core/caches'
import {planChanges} from '../../core/planChanges'

const openHub = () => openComponent(PlanStoreRoot, 'vipStrategyServicePlanHub')

test('selects all cameras that are tapped before the next render', async () => {
  simulatePhone()
  openHub()
  const cameras = await screen.findAllByRole('checkbox', {name: /Camera/})
  const tappedCameras = cameras.slice(0, 2)
  act(() => {
    for (const camera of tappedCameras) fireEvent.click(camera)
  })
  expect(screen.getAllByRole('checkbox', {name: /Camera/, checked: true})).toHaveLength(2)
})

/** Signs in a user whose hub was empty on the last visit. The server takes a while to respond. */
async function signInWithEmptyHub() {
  const phone = await signIn()
  caches.servicePlanHubCache.write({strategies: []})
  caches.servicePlanHubDevicePageCache.write({devices: []})
  phone.cloud({delayMs: 500})
}

test("doesn't claim that there are no cameras before the server has responded", async () => {
  await signInWithEmptyHub()
  openHub()
  await screen.findByText('My Cameras')
  expect(screen.queryByText('No cameras')).toBeNull()
  await screen.findByText('Camera 1')
})

test("doesn't claim that there are no plans before the server has responded if the user has just bought one", async () => {
  await signInWithEmptyHub()
  // A purchase is recorded without the plan's ID, because the plan may not exist yet.
  const NO_PLAN_ID = ''
  planChanges.record(NO_PLAN_ID)
  openHub()
  await screen.findByText('My Cameras')
  expect(screen.queryByText('No plans')).toBeNull()
  await screen.findByText('Camera 1')
})
