import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {expect, test} from 'vitest'
import {decideNextScreens} from './decideNextScreens'
import type {PurchasedPlan} from './fetchPurchasedPlan'
import {parsePayResultParams} from './parsePayResultParams'

const camera = sampleCameras.frontDoor

interface Payment {
  /** Parameters of the payment result screen. */
  params?: object
  plan?: Partial<PurchasedPlan>
  /** Entry point of the container that shows the payment result. */
  launchedFrom?: string
}

/** Returns the names of the next screen and those below it. */
function getNextScreens({params = camera, plan, launchedFrom = ''}: Payment) {
  const payment = parsePayResultParams({payOrderNo: '9', ...params})
  const purchasedPlan = {strategyId: 's', isPaidByResidualValue: false, hasRoomForMore: false, ...plan}
  const {next, below} = decideNextScreens(payment, purchasedPlan, {enter_from: launchedFrom, params: {}})
  return {next: next.name, below: below?.map(({name}) => name)}
}

type ScreensBelow = string[] | undefined
const planHub = ['vipStrategyMyServiceDetail']
const cameraScreen = ['vipStrategyServiceDetail']
/** The screens of the container where the payment began stay. */
const unchanged = undefined

const trial = {...camera, isFree: 'true'}
const upgrade = {...camera, isUpgrade: 'true', isFromUpgradePage: 'true'}
const whileAddingCamera = {...camera, enter_from: 'user_add_device'}
const withDueGuide = {guides: {camera, needAiAgentGuide: true, needShapeDetectionGuide: true}}
const withDueGuideAndRoom = {...withDueGuide, hasRoomForMore: true}

test.each<[string, Payment, ScreensBelow]>([
  ['a purchase in the shop', {}, unchanged],
  ['a purchase for a camera from the plan hub', {params: {...camera, fromMyServiceDetail: 'true'}}, planHub],
  ['an upgrade', {params: upgrade}, cameraScreen],
  ['an upgrade without a camera', {params: {...upgrade, deviceId: ''}}, planHub],
  [
    'a trial paid with the remaining value of the old plan',
    {params: trial, plan: {isPaidByResidualValue: true}},
    unchanged,
  ],
  ['a purchase with room for more cameras, even if the agent guide is due', {plan: withDueGuideAndRoom}, unchanged],
])('shows the result of %s', (_payment, payment, below) => {
  expect(getNextScreens(payment)).toEqual({next: 'vipStrategyResult', below})
})

test.each<[string, Payment, ScreensBelow]>([
  ['a trial', {params: trial}, unchanged],
  [
    'a trial while the user is adding a camera, with no screen below',
    {params: {...trial, ...whileAddingCamera}, launchedFrom: 'user_add_device'},
    [],
  ],
])('shows the free plan after %s', (_payment, payment, below) => {
  expect(getNextScreens(payment)).toEqual({next: 'vipStrategyFreeStrategyResult', below})
})

test.each<[string, Payment, ScreensBelow]>([
  ['a purchase', {plan: withDueGuide}, cameraScreen],
  ['a purchase from the plan hub', {params: {fromMyServiceDetail: 'true'}, plan: withDueGuide}, cameraScreen],
  ['a purchase while the user is adding a camera', {params: whileAddingCamera, plan: withDueGuide}, []],
  [
    'a promotion, even if the plan has room for more cameras',
    {params: {...camera, isFromPromotion: 'true'}, plan: withDueGuideAndRoom},
    cameraScreen,
  ],
  [
    'a purchase while the user is adding a camera, even if the plan has room for more',
    {params: whileAddingCamera, plan: withDueGuideAndRoom},
    [],
  ],
])('opens the agent guide, if it is due, after %s', (_payment, payment, below) => {
  expect(getNextScreens(payment)).toEqual({next: 'AIAgentSettingGuide', below})
})
