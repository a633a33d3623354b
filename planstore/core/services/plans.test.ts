import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {serverError} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {fetchHasUnusedStrategy, requestStrategyDetail} from './plans'

const {frontDoor, recorder, withAiInsight} = sampleCameras
const {id} = samplePlans.forFourCameras

test('returns a plan with its cameras, marked as bound', async () => {
  simulatePhone()
  const plan = await requestStrategyDetail({id})
  expect(plan).toMatchObject({strategyId: id, grade: 'plus'})
  expect(plan.bindedDevices).toHaveLength(4)
  expect(plan.bindedDevices[0]).toMatchObject({deviceId: frontDoor.deviceId, _binded: true})
})

test('returns the keys of the cameras that a plan has, one for each lens or channel', async () => {
  simulatePhone()
  const plan = await requestStrategyDetail({id})
  expect(plan.oldBindDevices).toEqual([
    `${frontDoor.deviceId}_0`,
    // The plan covers two channels of the recorder.
    `${recorder.deviceId}_2`,
    `${recorder.deviceId}_10`,
    `${withAiInsight.deviceId}_0`,
  ])
})

test("rejects a plan without a camera list, so that the next change doesn't unbind all cameras", async () => {
  simulatePhone().cloud({answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo: {id}}}})
  await expect(requestStrategyDetail({id})).rejects.toThrow('no camera list')
})

test("returns no plans if the user's plans can't be fetched", async () => {
  simulatePhone().cloud({answers: {'vas.protect.UserStrategyPageList': serverError}})
  expect(await fetchHasUnusedStrategy({grade: ''})).toEqual({strategyList: []})
})
