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

export async function fetchCheapestOffersBy(device: DeviceRef, specKey: 'level' | 'serviceTime'): ServiceDataResponse {
  const list = await fetchCheapestOffersForCamera(device, specKey)
  return specKey === 'level' ? {cheapList: list} : {recommendedStrategyList: list.filter(isForSale)}
}

export async function fetchInspectionReports(device: DeviceRef): ServiceDataResponse {
  const inspectionData = await fetchDeviceReportList(device)
  return toRecord(inspectionData)?.reportList ? {inspectionData} : {}
}

export async function fetchAlertCounts(device: DeviceRef, hasDescriptiveAlerts: boolean): ServiceDataResponse {
  const staticData = hasDescriptiveAlerts
    ? parseInsightCounts(await DeviceAiInsightAlarmMessageCountQuery(device))
    : parseDayCounts(await QueryAIRecordStatisticsByDay({...device, date: getYearAndMonthAndDay(serverNow())}))
  return {staticData}
}

/** Fetches the thumbnail of the day's newest short video. */
export async function fetchDailyImage(device: DeviceRef, hasDescriptiveAlerts: boolean): ServiceDataResponse {
  const answer = await QueryCondensedRecordList({...device, isBigMode: hasDescriptiveAlerts ? 'true' : 'false'})
  const [newest] = parseRecords(toRecord(answer)?.records)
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
  const shapes = toRecord(toRecord(await DeviceSwitchGet(device))?.shapeDetection)
  return {shapeDetectionOpen: shapes && shapes.shapeDetection === 'on'}
}

export const fetchPlanBenefits = (device: DeviceRef, id: Id): ServiceDataResponse =>
  requestStrategyRights({...device, id})

/** Retries once, because without a response, a network operator's camera would be offered plans from the shop. */
export const fetchIspInfo = async (device: DeviceRef): ServiceDataResponse => ({
  isp: parseIspInfo(await GetIspDevInfo(device, {quiet: true}).catch(() => GetIspDevInfo(device))),
})

export const fetchUpgradablePlan = async (device: DeviceRef): ServiceDataResponse => ({
  upgrade: parseUpgradablePlan(await getUpgradeStrategyInfo(device)),
})
