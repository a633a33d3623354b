import {openComponent} from '@app/workbench/test/openComponent'
import {signIn} from '@app/workbench/test/signIn'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {caches} from '../../core/caches'
import {planChanges} from '../../core/planChanges'

test('selects all cameras that are tapped before the next render', async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyServicePlanHub')
  const cameras = async () => (await screen.findAllByRole('checkbox', {name: /Camera/})).slice(0, 2)
  const two = await cameras()
  act(() => {
    for (const camera of two) fireEvent.click(camera)
  })
  expect((await cameras()).map(camera => camera.getAttribute('aria-checked'))).toEqual(['true', 'true'])
})

test.each([
  ['had no cameras on the last visit', 'No cameras', () => {}],
  ['has bought their first plan since the last visit', 'No plans', () => planChanges.record('')],
])("doesn't show an empty list before the server has responded if the user %s", async (_case, none, happened) => {
  const phone = await signIn()
  caches.servicePlanHubCache.write({strategies: []})
  caches.servicePlanHubDevicePageCache.write({devices: []})
  happened()
  phone.cloud({delayMs: 500})
  openComponent(PlanStoreRoot, 'vipStrategyServicePlanHub')
  await screen.findByText('My Cameras')
  expect(screen.queryByText(none)).toBeNull()
  await screen.findByText('Camera 1')
})
