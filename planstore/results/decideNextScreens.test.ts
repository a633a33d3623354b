import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {expect, test} from 'vitest'
import {decideNextScreens, type PurchasedPlan} from './decideNextScreens'
import {parsePayResultParams} from './parsePayResultParams'

const camera = sampleCameras.frontDoor

interface Payment {
  /** Parameters of the payment result screen. */
  params?: object
  plan?: Partial<PurchasedPlan>
  /**
   * Entry point of the container that shows the payment result. Decides which screens stay below the result of a
   * purchase in the shop. In all other cases, `enter_from` in `params` does.
   */
  launchedFrom?: string
}

/** Returns the names of the next screen and those below it. */
function getNextScreens({params = camera, plan, launchedFrom = ''}: Payment) {
  const payment = parsePayResultParams({payOrderNo: '9', ...params})
  const purchasedPlan = {strategyId: 's', orderNo: '9', isPaidByResidualValue: false, ...plan}
  const {next, below} = decideNextScreens(payment, purchasedPlan, {enter_from: launchedFrom, params: {}})
  return {next: next.name, below: below?.map(({name}) => name)}
}

/** Screens below the next one. */
const planHub = ['vipStrategyMyServiceDetail']
const cameraScreen = ['vipStrategyServiceDetail']
/** The screens of the container where the payment began stay. */
const shop = undefined
/** Going back closes the store, so that the user can continue to add the camera. */
const none: string[] = []

type Case = Payment & {below: string[] | undefined}
const trial = {...camera, isFree: 'true'}
const upgrade = {...camera, isUpgrade: 'true', isFromUpgradePage: 'true'}
const whileAddingCamera = {...camera, enter_from: 'user_add_device'}
const withDueGuide = {guide: {camera, needAiAgentGuide: true, needShapeDetectionGuide: true}}

test.each<[string, Case]>([
  ['a purchase above the shop', {below: shop}],
  ['a purchase from the plan hub above the hub', {params: {...camera, fromMyServiceDetail: 'true'}, below: planHub}],
  ["an upgrade above the camera's screen", {params: upgrade, below: cameraScreen}],
  ['an upgrade without a camera above the plan hub', {params: {...upgrade, deviceId: ''}, below: planHub}],
  // Such a trial replaces the old plan, so it has the result of a purchase and not that of a free plan.
  [
    'a trial, if it was paid with the remaining value of the old plan, above the shop',
    {params: trial, plan: {isPaidByResidualValue: true}, below: shop},
  ],
])('shows the result of %s', (_case, {below, ...payment}) => {
  expect(getNextScreens(payment)).toEqual({next: 'vipStrategyResult', below})
})

test.each<[string, Case]>([
  ['above the shop', {params: trial, below: shop}],
  [
    'above no other screen while the user is adding a camera',
    {params: trial, launchedFrom: 'user_add_device', below: none},
  ],
])('shows the free plan after a trial %s', (_case, {below, ...payment}) => {
  expect(getNextScreens(payment)).toEqual({next: 'vipStrategyFreeStrategyResult', below})
})

test.each<[string, Case]>([
  ['above the screen of the camera that it is for', {plan: withDueGuide, below: cameraScreen}],
  [
    'above the screen of that camera, even after a purchase from the plan hub',
    {params: {fromMyServiceDetail: 'true'}, plan: withDueGuide, below: cameraScreen},
  ],
  [
    'above no other screen while the user is adding a camera',
    {params: whileAddingCamera, plan: withDueGuide, below: none},
  ],
])('opens the agent guide %s', (_case, {below, ...payment}) => {
  expect(getNextScreens(payment)).toEqual({next: 'AIAgentSettingGuide', below})
})
