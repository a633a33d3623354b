import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {serverNow} from '@app/runtime/request/requestTime'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import {caches} from '../../core/caches'
import {cacheCameraCards} from '../../core/cameraCards'
import {fetchCheapestOffersForCamera} from '../../core/fetchCheapestOffers'
import {isForSale} from '../../core/goods/parseOffers'
import {parseRecords} from '../../core/records/fields'
import {
  type AgentConfig,
  DeviceAiInsightAlarmMessageCountQuery,
  DeviceSwitchGet,
  fetchDeviceReportList,
  GetIspDevInfo,
  GetUserDeviceAgentConfig,
  QueryAIRecordStatisticsByDay,
  QueryCondensedRecordList,
} from '../../core/services/device'
import {getUpgradeStrategyInfo, requestStrategyRights} from '../../core/services/plans'
import type {DeviceRef, Id} from '../../core/types'
import {parseDayCounts, parseInsightCounts} from '../rules/alertCounts'
import {findExistingAgent, type ServiceData} from '../rules/buildServicePage'
import {parseIspInfo} from '../rules/parseIspInfo'
import {parseUpgradablePlan} from '../rules/parseUpgradablePlan'

type ServiceDataResponse = Promise<Partial<ServiceData>>

/** Fetches the cheapest offer for each grade. */
export const fetchCheapestByGrade = async (device: DeviceRef): ServiceDataResponse => ({
  cheapList: await fetchCheapestOffersForCamera(device, 'level'),
})

/** Fetches the offers to recommend: the cheapest for each plan duration. */
export async function fetchRecommendedOffers(device: DeviceRef): ServiceDataResponse {
  const offers = await fetchCheapestOffersForCamera(device, 'serviceTime')
  return {recommendedStrategyList: offers.filter(isForSale)}
}

export async function fetchInspectionReports(device: DeviceRef): ServiceDataResponse {
  const inspectionData = await fetchDeviceReportList(device)
  return toRecord(inspectionData)?.reportList ? {inspectionData} : {}
}

export async function fetchAlertCounts(device: DeviceRef, hasDescriptiveAlerts: boolean): ServiceDataResponse {
  if (hasDescriptiveAlerts) {
    const response = await DeviceAiInsightAlarmMessageCountQuery(device)
    return {staticData: parseInsightCounts(response)}
  }
  const date = getYearAndMonthAndDay(serverNow())
  const response = await QueryAIRecordStatisticsByDay({...device, date})
  return {staticData: parseDayCounts(response)}
}

/** Fetches the thumbnail of the day's newest short video. */
export async function fetchDailyImage(device: DeviceRef, hasDescriptiveAlerts: boolean): ServiceDataResponse {
  const response = await QueryCondensedRecordList({...device, isBigMode: hasDescriptiveAlerts ? 'true' : 'false'})
  const [newest] = parseRecords(toRecord(response)?.records)
  return {staticImg: parseString(newest?.thumbUrl)}
}

/** Fetches and caches the agents that watch a camera. */
export async function fetchAgents(device: DeviceRef): ServiceDataResponse {
  const {devices} = await GetUserDeviceAgentConfig({devices: [device]})
  const agentDevices: AgentConfig[] = parseRecords(devices)
  await cacheCameraCards(device, {agentDevices})
  // Mark the invitation as shown: users who have had an agent aren't invited to set one up.
  if (findExistingAgent(agentDevices)) caches.aiAgentSettingGuideModalStore.write(device)
  return {agentDevices}
}

export async function fetchShapeDetection(device: DeviceRef): ServiceDataResponse {
  const switches = toRecord(await DeviceSwitchGet(device))
  const shapeSwitch = toRecord(switches?.shapeDetection)
  return {shapeDetectionOpen: shapeSwitch && shapeSwitch.shapeDetection === 'on'}
}

export const fetchPlanBenefits = (device: DeviceRef, id: Id): ServiceDataResponse =>
  requestStrategyRights({...device, id})

/** Fetches whether a network operator provides the camera's plan. */
export async function fetchIspInfo(device: DeviceRef): ServiceDataResponse {
  const firstAttempt = GetIspDevInfo(device, {quiet: true})
  // Retry once, because without a response, a network operator's camera would be offered plans from the shop.
  const response = await firstAttempt.catch(() => GetIspDevInfo(device))
  return {isp: parseIspInfo(response)}
}

export async function fetchUpgradablePlan(device: DeviceRef): ServiceDataResponse {
  const response = await getUpgradeStrategyInfo(device)
  return {upgradablePlan: parseUpgradablePlan(response)}
}
