import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from './plugin'

const camera = sampleCameras.withTrials
const strategyId = samplePlans.forFourCameras.id

/** Fields that the view event of each screen has in common. */
const commonFields = {
  event_id: 'v_screen_view',
  timestamp: expect.any(Number),
  stay_time: 0,
  device_code: camera.deviceId,
  v_product_id: camera.productId,
  device_model: 'p-camera',
  device_category: 'IPC',
  device_section: 'standard',
  device_sd_status: '1',
  v_app_enter_from: 'home',
  v_language: 'en',
  v_marketing_activity_id: '',
  v_service_type: 'VIP',
}
/** Only some screens report whether the camera is shared. */
const notShared = {v_is_shared_device: '0'}
const oneLens = {v_device_pass: 1}

test.each<[route: string, fields: object, launchParams?: object]>([
  ['vipStrategyStrategyDetail', {v_screen_name: 'vPackageDetails', ...notShared}],
  ['vipStrategyStrategyList', {v_screen_name: 'vDeviceStrategyList', ...notShared}],
  ['vipStrategyServiceIntroduce', {v_screen_name: 'vIntroduce', v_activity_list: []}],
  ['vipStrategySetting', {v_screen_name: 'vSetting'}],
  ['vipStrategyAIDetection', {v_screen_name: 'vAiDetectionSetting'}],
  ['vipStrategyUnUsed', {v_screen_name: 'vSubscribeAvailablePlan'}],
  ['vipStrategyGift', {v_screen_name: 'vCardUse', ...notShared}],
  ['vipStrategyFreeStrategyResult', {v_screen_name: 'vFreeTrialResult', ...notShared}],
  ['vipStrategyActivateFreeRenewStrategy', {v_screen_name: 'vFreeTrialActivate', ...oneLens, ...notShared}],
  ['vipStrategyUpgrade', {v_screen_name: 'vUpgradePlanSelectPlan', ...notShared}],
  ['vipStrategyUpgradeEnter', {v_screen_name: 'vUpgradePlanSelectPlan'}],
  ['vipStrategyUpgradePackageByDeviceNum', {v_screen_name: 'vUpgradePlanByDevicesNumber'}],
  ['vipStrategyUpgraderForChannel', {v_screen_name: 'vSubscribeUpgradeiOSPlan'}, {deviceList: [camera]}],
])('%s sends one complete view event for its camera', async (routeName, fields, launchParams) => {
  const phone = simulatePhone()
  const launch = {routeName, ...camera, strategyId, isShare: false, enter_from: 'home', ...launchParams}
  openComponent(PlanStoreRoot, 'vipStrategyIndex', launch)
  await expect.poll(() => phone.records('v_screen_view')).toEqual([{...commonFields, ...fields}])
})
