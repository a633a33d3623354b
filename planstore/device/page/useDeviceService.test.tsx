import {ONE_DAY} from '@app/services/base/cacheList'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {refusal, serverError} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen, waitFor} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {planChanges} from '../../core/planChanges'

afterEach(() => void vi.useRealTimers())

test('shows an error for a camera that is no longer shared with the user', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': refusal(12100)}})
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.withPlan)
  await screen.findByText('Failed to load. Please try again.')
  expect(screen.queryByText('Refresh')).not.toBeNull()
})

test.each([
  ['right after a plan change, sells nothing for a camera', 0, 'Refresh', 'Subscribe'],
  ['a day after a plan change, shows the cached data of a camera', ONE_DAY, 'Subscribe', 'Refresh'],
])("%s that can't be loaded", async (_what, later, shown, hidden) => {
  const phone = simulatePhone()
  const open = () => openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.withMemoryCard)
  const {unmount} = open()
  await screen.findByText('Subscribe')
  unmount()

  planChanges.record(samplePlans.endingSoon.id)
  phone.cloud({delayMs: 500, answers: {'vas.protect.DeviceStrategyListNeutral': serverError}})
  vi.setSystemTime(Date.now() + later)
  open()
  await screen.findByRole('progressbar')
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  expect(screen.queryByText(shown)).not.toBeNull()
  expect(screen.queryByText(hidden)).toBeNull()
})
