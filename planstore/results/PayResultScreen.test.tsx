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
