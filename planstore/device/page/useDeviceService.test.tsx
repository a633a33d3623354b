import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test('whoever looks at a camera that is shared with them no more is told that it can not be read', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': {envelope: {code: 12100}}}})
  const ext = JSON.stringify({deviceId: 'c14', channelId: '0', productId: 'p-camera'})
  render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext}} />)
  await screen.findByText('Failed to load. Please try again.')
  expect(screen.queryByText('Refresh')).not.toBeNull()
})
