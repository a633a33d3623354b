import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getPurchaseFacts} from '../../common/buying/purchaseChecks'

test("doesn't offer an unused plan to a camera with more lenses than the plan covers", async () => {
  const phone = simulatePhone()
  const items = [{id: 541, allowDeviceNum: 1, bindDeviceNum: 0}]
  phone.cloud({answers: {'vas.protect.UserStrategyPageList': {items, deviceInfo: {multiView: '2'}}}})
  const camera = {deviceId: 'c2', channelId: '0', productId: ''}
  const ext = JSON.stringify({routeName: 'vipStrategyStrategyList', ...camera})
  render(<PlanStoreRoot component="vipStrategyIndex" hostProps={{ext}} />)
  await screen.findByText('Subscribe')
  await waitFor(() => expect(getPurchaseFacts(camera).unused).toBe(false))
  expect(screen.queryByText('Unused Plans')).toBeNull()
})
