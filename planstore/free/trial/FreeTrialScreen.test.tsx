import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {lostRequest} from '@app/workbench/cloud/responses'
import {setShopSettings} from '@app/workbench/host/payment/shopSettings'
import {createScreen} from '@app/workbench/test/createScreen'
import {openComponent} from '@app/workbench/test/openComponent'
import {signIn} from '@app/workbench/test/signIn'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {cleanup, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {dispatch} from '../../core/appModel'
import {caches} from '../../core/caches'
import {MONTH} from '../../core/goods/durations'
import {FreeTrialScreen} from './FreeTrialScreen'

const FETCH_TRIALS = 'vas.protect.MultiFreeStrategyDetail'

/** Creates a monthly Plus plan with a free trial. */
const createTrial = (price: number) => ({
  goodsId: price,
  salePrice: price,
  specObject: {level: 'Plus', serviceTime: MONTH},
})
const firstTrial = createTrial(40)
const otherTrial = createTrial(70)

test.each([
  ['the first trial', {}],
  ['the first trial of the requested grade', {initLevel: 'Plus'}],
])('keeps %s selected if a later response lists another one before it', async (_case, request) => {
  const phone = await signIn()
  const setTrials = (freeRenewGoodsList: object[]) =>
    phone.cloud({answers: {[FETCH_TRIALS]: {canFree: true, freeRenewGoodsList}}})
  setTrials([firstTrial, otherTrial])
  const {wrapper, cover, uncover} = createScreen({params: {...sampleCameras.withTrials, ...request}})
  render(<FreeTrialScreen />, {wrapper})
  await screen.findByRole('radio', {name: /40/, checked: true})

  setTrials([otherTrial, firstTrial])
  cover()
  uncover()
  await expect.poll(() => screen.getAllByRole('radio')[0]?.textContent).toContain('70')
  expect(screen.getByRole('radio', {checked: true}).textContent).toContain('40')
})

/** Caches these trials as an earlier visit does. */
const cacheTrials = (freeRenewGoodsList: object[]) =>
  caches.deviceFreeInfoStore.write(sampleCameras.withTrials, {data: {canFree: true, freeRenewGoodsList}, display: {}})

test('selects the trial of the requested grade, even if only the response contains it', async () => {
  const phone = await signIn()
  const proTrial = {...otherTrial, specObject: {level: 'Pro', serviceTime: MONTH}}
  cacheTrials([firstTrial])
  phone.cloud({answers: {[FETCH_TRIALS]: {canFree: true, freeRenewGoodsList: [firstTrial, proTrial]}}})
  const params = {...sampleCameras.withTrials, initLevel: 'Pro'}
  render(<FreeTrialScreen />, {wrapper: createScreen({params}).wrapper})
  await screen.findByRole('radio', {name: /Pro/, checked: true})
})

test("doesn't replace the trials by a paid plan while the user is looking at them", async () => {
  const phone = await signIn()
  await setShopSettings(phone, {promotion: true})
  const setTrials = (freeRenewGoodsList: object[]) =>
    phone.cloud({answers: {[FETCH_TRIALS]: {canFree: true, freeRenewGoodsList}}})
  setTrials([firstTrial, otherTrial])
  const {wrapper, cover, uncover} = createScreen({params: sampleCameras.withTrials})
  render(<FreeTrialScreen />, {wrapper})
  await screen.findByRole('radio', {name: /70/})

  dispatch.app.update({showFreeStrategyPromotion: true})
  setTrials([firstTrial])
  cover()
  uncover()
  await waitFor(() => expect(screen.queryByRole('radio', {name: /70/})).toBeNull())
  screen.getByRole('radio', {name: /40/})
})

test('sells a cached trial only once its current price is known, even if that takes a retry', async () => {
  const phone = simulatePhone({system: 'android'})
  const launchParams = {routeName: 'vipStrategyNoUpgradeFreePackage', ...sampleCameras.withOneTrial}
  const openTrial = () => openComponent(PlanStoreRoot, 'vipStrategyIndex', launchParams)
  const answerWith = (trial: object) => ({[FETCH_TRIALS]: {canFree: true, freeRenewGoodsList: [trial]}})
  phone.cloud({answers: answerWith(firstTrial)})
  openTrial()
  await screen.findByText('Continue')
  cleanup()

  const dearerTrial = {...firstTrial, salePrice: 50}
  phone.cloud({answers: answerWith(dearerTrial), nextAnswers: {[FETCH_TRIALS]: lostRequest}})
  openTrial()
  const retry = await screen.findByText('Retry')
  expect(screen.queryByText('Continue')).toBeNull()
  fireEvent.click(retry)
  await screen.findByText(/50\/mo is charged/)
  await screen.findByText('Continue')
})
