import {expect, test} from 'vitest'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {decideInsightButton, type InsightButton} from './decideInsightButton'

const USER_ID = '7'
const OTHER_USER_ID = '8'

interface UserData {
  cameras?: {deviceId: string; channelId?: string; isMultiCamera?: 'true'}[]
  /** Server's response about the only camera and its plans. */
  status?: object
}

/** Decides what the button offers to a user who can upgrade Basic plans to Pro, and by default has one camera. */
async function getOffer({cameras = [{deviceId: 'camera', channelId: '0'}], status}: UserData) {
  const button = await decideInsightButton(cameras, {
    userId: USER_ID,
    fetchStatus: async () => parseDeviceStatus(status),
    canUpgradeToPro: async ({grade}) => grade === 'Basic',
  })
  return button.kind
}

test.each<[string, UserData, InsightButton['kind']]>([
  ['nothing without a camera', {cameras: []}, 'default'],
  ['a plan for several cameras', {cameras: [{deviceId: 'camera'}, {deviceId: 'other'}]}, 'buyMultiDevice'],
  [
    'a plan for one camera if it has two lenses',
    {
      cameras: [
        {deviceId: 'camera', channelId: '0', isMultiCamera: 'true'},
        {deviceId: 'camera', channelId: '1', isMultiCamera: 'true'},
      ],
      status: {strategyStatus: 'notExist'},
    },
    'buyOneDevice',
  ],
])('offers %s', async (_title, data, kind) => {
  expect(await getOffer(data)).toBe(kind)
})

test.each<[string, object, InsightButton['kind']]>([
  ['an unused free plan', {freeStrategyStatus: 'existNotUsed'}, 'free'],
  [
    'a paid plan instead of a free one if the camera has a SIM card',
    {freeStrategyStatus: 'existNotUsed', fourBall: true},
    'buyOneDevice',
  ],
  ['a free first period during a free plan', {freeStrategyStatus: 'using', firstPeriodFree: true}, 'free'],
  ['a free first period after a plan has expired', {strategyStatus: 'expired', firstPeriodFree: true}, 'free'],
  ['a paid plan after the last one has expired', {strategyStatus: 'expired'}, 'buyOneDevice'],
  ['nothing with unlimited mobile data', {strategyStatus: 'notExist', unlimitedFlowFlag: true}, 'default'],
])('for a camera without a paid plan, offers %s', async (_title, status, kind) => {
  expect(await getOffer({status})).toBe(kind)
})

const ownPlan = {grade: 'Basic', strategyOwnerId: USER_ID}
const ownRenewingPlan = {...ownPlan, renewFlag: true}
const ownCamera = {deviceOwnerId: USER_ID, supportAiInsight: 'true'}

test.each<[string, {plan: object; camera?: object}, InsightButton['kind']]>([
  ["another plan if the current one doesn't renew", {plan: ownPlan}, 'buyOneDevice'],
  ["nothing if the current plan doesn't renew, but is Pro already", {plan: {...ownPlan, grade: 'PRO'}}, 'default'],
  [
    "nothing if the current plan doesn't renew, but the camera belongs to another user",
    {plan: ownPlan, camera: {...ownCamera, deviceOwnerId: OTHER_USER_ID}},
    'default',
  ],
  ['an upgrade if the current plan renews', {plan: ownRenewingPlan}, 'upgrade'],
  [
    'nothing if the current plan renews, but belongs to another user',
    {plan: {...ownRenewingPlan, strategyOwnerId: OTHER_USER_ID}},
    'default',
  ],
  [
    "nothing if the camera doesn't support AI insight",
    {plan: ownRenewingPlan, camera: {...ownCamera, supportAiInsight: false}},
    'default',
  ],
])('for a camera with a plan, offers %s', async (_title, {plan, camera = ownCamera}, kind) => {
  const status = {strategyStatus: 'using', deviceInfo: camera, strategyList: [plan]}
  expect(await getOffer({status})).toBe(kind)
})
