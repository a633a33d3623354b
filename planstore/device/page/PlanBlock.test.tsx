import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test('a free plan that is offered for its AI is the one that its page begins with', async () => {
  const phone = simulatePhone()
  const method = 'vas.protect.MultiFreeStrategyDetail'
  const camera = {deviceId: 'c24', channelId: '0', productId: ''}
  const {freeRenewGoodsList, ...free} = (await phone.askCloud(method, camera)) as {freeRenewGoodsList: object[]}
  // The plan without such features comes first.
  phone.cloud({answers: {[method]: {...free, freeRenewGoodsList: freeRenewGoodsList.reverse()}}})
  render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext: JSON.stringify(camera)}} />)
  await screen.findByText('Try the AI features for free')
  fireEvent.click(screen.getByText('Activate'))
  await screen.findByText('Alerts that tell you what happened')
})
