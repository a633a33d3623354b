import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'

const announce = vi.hoisted(() => vi.fn())
vi.mock('@app/ui/announceToScreenReader', () => ({announceToScreenReader: announce}))

test('announces to screen readers that a payment is being checked, and the result', async () => {
  simulatePhone()
  const unknownOrder = {payOrderNo: '1', payAppId: '2', result: 'fail'}
  openComponent(PlanStoreRoot, 'vipStrategyPayResult', unknownOrder)
  const announcements = [['Checking your payment. Please wait…'], ['Network error. Please try again.']]
  fireEvent.click(await screen.findByText('Retry'))
  await waitFor(() => expect(announce.mock.calls).toEqual([...announcements, ...announcements]))
})

test('opens the order list instead of believing a link that a plan was changed', async () => {
  const phone = simulatePhone()
  // The result of such a change would tell the user to cancel their subscription.
  const claims = {buyType: 'downgrade', type: 'iosModifyDiffLevel', strategyId: samplePlans.plusInAppStore.id}
  openComponent(PlanStoreRoot, 'vipStrategyPayResult', claims)
  await waitFor(() => expect(phone.calls('common/startModule')).toMatchObject([{params: {mn: 'VasOrderList'}}]))
})
