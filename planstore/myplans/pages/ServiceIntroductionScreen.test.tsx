import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const status = 'vas.protect.DeviceStrategyListNeutral'
const ext = JSON.stringify({deviceId: 'c14', channelId: '0', productId: 'p-camera'})
const open = (component: string) => render(<PlanStoreRoot component={component} hostProps={{ext}} />)

test("shows no promotion for a friend's shared camera whose plan renews", async () => {
  const phone = simulatePhone()
  const friends = (renewFlag: boolean) =>
    phone.cloud({answers: {[status]: {deviceInfo: {deviceOwnerId: 'kim'}, strategyList: [{id: 525, renewFlag}]}}})
  friends(false)
  const {unmount} = open('vipStrategyServiceIntroduce')
  await screen.findByText(/^Spring offer/)
  unmount()

  friends(true)
  open('vipStrategyServiceIntroduce')
  const isAnswered = (line: object) => 'method' in line && line.method === status && 'status' in line
  await expect.poll(() => phone.state.log.filter(isAnswered)).toHaveLength(2)
  await act(async () => {})
  expect(screen.queryByText(/^Spring offer/)).toBeNull()
})

test('leads to the list of plans if several unused ones renew', async () => {
  simulatePhone().cloud({answers: {'vas.protect.UserStrategyListFilter': {items: [{id: 504}, {id: 534}]}}})
  open('vipStrategyServiceIntroduce')
  fireEvent.click(await screen.findByText('View details'))
  await screen.findByText('Not in Use')
})

test.each(['vipStrategyServiceIntroduce', 'vipStrategyServiceDetail'])(
  'opens the store on the grade that the user last viewed in %s',
  async page => {
    const phone = simulatePhone()
    const answers = {
      [status]: {strategyStatus: 'notExist', deviceInfo: {deviceOwnerId: phone.user}},
      // No unused plan, because the app would offer it before opening the store.
      'vas.protect.UserStrategyPageList': {items: []},
    }
    phone.cloud({answers})
    open(page)
    fireEvent.click(await screen.findByRole('tab', {name: 'Plus'}))
    fireEvent.click(await screen.findByText('Subscribe'))
    await screen.findByText('Total:')
    expect(screen.getByRole('tab', {selected: true}).textContent).toBe('Plus')
  },
)
