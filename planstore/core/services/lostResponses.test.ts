import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {lostRequest, lostResponse} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {describe, expect, test} from 'vitest'
import {NO_RESPONSE} from '../request'
import {requestBindDevicesToStrategy} from './bindCameras'
import {EncryptPermissonSet} from './decryptionPermission'
import {orderDowngrade} from './orders'

const {forFourCameras, paidByPaypal} = samplePlans
/** Monthly Basic offer for two cameras. */
const CHEAPER_OFFER_ID = 112

// After a lost response, the plan's cameras are compared with the requested ones. The plan lists both lenses of this
// camera, but the request only has channel "0", which stands for both.
const bindRecorder = () =>
  requestBindDevicesToStrategy({strategyId: forFourCameras.id, deviceList: [sampleCameras.recorder]})
const allowDecryption = () => EncryptPermissonSet({chargeType: 'vipStrategy', encryptFlag: true})
const downgrade = () =>
  orderDowngrade({
    strategyId: paidByPaypal.id,
    orderNo: paidByPaypal.orderNo,
    goodsId: CHEAPER_OFFER_ID,
    chargeType: 'vipStrategy',
  })

describe.each([
  ['binding cameras', {method: 'vas.protect.StrategyBindDevice', change: bindRecorder}],
  ['allowing decryption', {method: 'charge.info.EncryptPermissonSet', change: allowDecryption}],
  ['downgrading a plan', {method: 'strategy.order.OrderDowngrade', change: downgrade}],
])('%s', (_name, {method, change}) => {
  test('succeeds if the server made the change, but its response was lost', async () => {
    simulatePhone().cloud({nextAnswers: {[method]: lostResponse}})
    await expect(change()).resolves.toBeDefined()
  })

  test('fails if the server never received the request', async () => {
    simulatePhone().cloud({nextAnswers: {[method]: lostRequest}})
    // `isTold` is false because the screen that made the change tells the user.
    await expect(change()).rejects.toMatchObject({code: NO_RESPONSE, isTold: false})
  })
})
