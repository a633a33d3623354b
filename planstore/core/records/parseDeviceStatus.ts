import {flag, number, text} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {omitObjectFields, records, texts} from './fields'
import {parsePlan} from './parsePlan'
import type {DeviceStrategyStatus, StatusDevice} from './types'

const displayedFields = ['deviceId', 'channelId', 'productId', 'deviceName', 'deviceModelPic']

function parseStatusDevice(raw: unknown): StatusDevice {
  const device = omitObjectFields(toRecord(raw) ?? {}, displayedFields)
  return {
    ...device,
    multiViewNum: number(device.multiViewNum) || 1,
    devPaasFlag: flag(device.devPaasFlag),
    supportCloudAOR: flag(device.supportCloudAOR),
    supportAiInsight: flag(device.supportAiInsight),
  }
}

/** Parses a camera's plans, either from the server or from storage. */
export function parseDeviceStatus(raw: unknown): DeviceStrategyStatus {
  const status = toRecord(raw) ?? {}
  const insight = toRecord(status.aiInsightInfo)
  return {
    deviceInfo: parseStatusDevice(status.deviceInfo),
    strategyStatus: text(status.strategyStatus),
    strategyList: records(status.strategyList).map(parsePlan),
    freeStrategyStatus: text(status.freeStrategyStatus),
    firstPeriodFree: flag(status.firstPeriodFree),
    fourBall: flag(status.fourBall),
    unlimitedFlowFlag: flag(status.unlimitedFlowFlag),
    expiredTime: text(status.expiredTime),
    accompanyDays: number(status.accompanyDays) ?? 0,
    extraRights: texts(status.extraRights),
    collectRights: texts(status.collectRights),
    DescriptiveAlert: flag(status.DescriptiveAlert),
    humanAlarmStrategy: flag(status.humanAlarmStrategy),
    inspectionStrategy: flag(status.inspectionStrategy),
    messagePushFilter: text(status.messagePushFilter) || undefined,
    ...(insight && {
      aiInsightInfo: {strategyStatus: text(insight.strategyStatus), strategyInfo: parsePlan(insight.strategyInfo)},
    }),
    popRemind: flag(status.popRemind),
  }
}

/** Whether the camera belongs to another user. */
export const isSharedDevice = ({deviceOwnerId}: Pick<StatusDevice, 'deviceOwnerId'>, userId: unknown): boolean =>
  Boolean(deviceOwnerId) && String(deviceOwnerId) !== String(userId)
