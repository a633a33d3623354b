import {ONE_DAY} from '@app/services/base/cacheList'
import {refusal, serverError} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, screen, waitFor} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {planChanges} from '../../core/planChanges'

afterEach(() => void vi.useRealTimers())

test('shows an error for a camera that is no longer shared with the user', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': refusal(12100)}})
  const ext = JSON.stringify({deviceId: 'c14', channelId: '0', productId: 'p-camera'})
  render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext}} />)
  await screen.findByText('Failed to load. Please try again.')
  expect(screen.queryByText('Refresh')).not.toBeNull()
})

test.each([
  ['right after a plan change, sells nothing for a camera', 0, 'Refresh', 'Subscribe'],
  ['a day after a plan change, shows the cached data of a camera', ONE_DAY, 'Subscribe', 'Refresh'],
])("%s that can't be loaded", async (_what, later, shown, hidden) => {
  const phone = simulatePhone()
  const ext = JSON.stringify({deviceId: 'c7', channelId: '0', productId: 'p-camera'})
  const open = () => render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext}} />)
  const {unmount} = open()
  await screen.findByText('Subscribe')
  unmount()

  planChanges.record(524)
  phone.cloud({delayMs: 500, answers: {'vas.protect.DeviceStrategyListNeutral': serverError}})
  vi.setSystemTime(Date.now() + later)
  open()
  await screen.findByRole('progressbar')
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  expect(screen.queryByText(shown)).not.toBeNull()
  expect(screen.queryByText(hidden)).toBeNull()
})
