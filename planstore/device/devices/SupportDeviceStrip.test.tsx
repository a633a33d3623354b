import {openComponent} from '@app/workbench/test/openComponent'
import {signIn} from '@app/workbench/test/signIn'
import {screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {caches} from '../../core/caches'

test("doesn't show an empty camera list from the cache before the server has responded", async () => {
  const phone = await signIn()
  caches.entryDeviceList.write([])
  phone.cloud({delayMs: 500})
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyIntroduceForUser'})
  // Part of the content below, which doesn't wait for the cameras.
  await screen.findByText('No Plan')
  expect(screen.queryByText(/no camera/)).toBeNull()
  await screen.findByText('Camera 1')
})
