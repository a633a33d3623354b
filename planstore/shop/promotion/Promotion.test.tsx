import {lostRequest} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {pressButton} from '@app/workbench/test/pressButton'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {cleanup, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const FETCH_PROMOTION = 'vas.activity.GetInfoByActivityCode'

const openPromotion = () => openComponent(PlanStoreRoot, 'vipStrategyPromotionPage', {activitId: 'SPRING'})

test('fetches a cached promotion again before it sells a plan, if the first request has failed', async () => {
  const phone = simulatePhone({system: 'android'})
  openPromotion()
  await screen.findByText('Buy Now')
  cleanup()

  phone.cloud({nextAnswers: {[FETCH_PROMOTION]: lostRequest}})
  openPromotion()
  await screen.findByText('Buy Now')
  await waitFor(() => expect(phone.requests(FETCH_PROMOTION)).toMatchObject([{status: 200}, {status: 0}]))
  await pressButton('Buy Now')
  await screen.findByTestId('payPrice')
  expect(phone.requests(FETCH_PROMOTION)).toMatchObject([{status: 200}, {status: 0}, {status: 200}])
})

test('asks for App Store prices even if the check for the App Store failed at startup', async () => {
  const phone = simulatePhone()
  phone.refuseNextCall({path: 'pay/supportApplePay'})
  openPromotion()
  await waitFor(() => expect(phone.requests(FETCH_PROMOTION)).toMatchObject([{data: {appleFlag: true}}]))
})
