import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {lostRequest, refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {NO_RESPONSE} from '../request'
import {requestBindDevicesToStrategy} from './bindCameras'
import {requestStrategyDetail} from './plans'

const BIND = 'vas.protect.StrategyBindDevice'
const {frontDoor, recorder} = sampleCameras
const strategyId = samplePlans.forFourCameras.id
// The sample recorder has these two channels.
const firstLens = {...recorder, channelId: '2'}
const secondLens = {...recorder, channelId: '10'}

test('replaces the cameras of a plan', async () => {
  simulatePhone()
  await requestBindDevicesToStrategy({strategyId: String(strategyId), deviceList: [frontDoor]})
  const plan = await requestStrategyDetail({id: strategyId})
  expect(plan.bindedDevices).toMatchObject([{deviceId: frontDoor.deviceId}])
})

test("doesn't treat a lost change as successful if the plan has only one lens of a camera", async () => {
  const phone = simulatePhone()
  await requestBindDevicesToStrategy({strategyId, deviceList: [firstLens]})
  phone.cloud({nextAnswers: {[BIND]: lostRequest}})
  const change = requestBindDevicesToStrategy({strategyId, deviceList: [firstLens, secondLens]})
  await expect(change).rejects.toMatchObject({code: NO_RESPONSE})
})

test('rejects a refused change, even if the plan already has these cameras', async () => {
  const phone = simulatePhone()
  await requestBindDevicesToStrategy({strategyId, deviceList: [frontDoor]})
  phone.cloud({nextAnswers: {[BIND]: refusal(10001)}})
  const change = requestBindDevicesToStrategy({strategyId, deviceList: [frontDoor]})
  await expect(change).rejects.toMatchObject({code: 10001})
})

const toCameras = (channels: string[]) => channels.map(channelId => ({deviceId: 'r', channelId, productId: 'p'}))

/** Requests that a plan has only these channels of a camera. There is no response, and the plan has those `inPlan`. */
function requestWithoutResponse({requested, inPlan}: {requested: string[]; inPlan: string[]}) {
  simulatePhone().cloud({
    answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo: {id: 1}, deviceList: toCameras(inPlan)}},
    nextAnswers: {[BIND]: lostRequest},
  })
  return requestBindDevicesToStrategy({strategyId: 1, deviceList: toCameras(requested)})
}

test('fails without a response if the plan still has a channel of the recorder that was to be removed', async () => {
  const change = requestWithoutResponse({requested: ['0', '1'], inPlan: ['0', '1', '2']})
  await expect(change).rejects.toMatchObject({code: NO_RESPONSE})
})

test('succeeds without a response if the plan has the requested camera, whose channel "0" may be empty', async () => {
  await expect(requestWithoutResponse({requested: ['0'], inPlan: ['']})).resolves.toBeDefined()
})
