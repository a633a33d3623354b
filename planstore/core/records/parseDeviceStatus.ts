import {parseFlag, parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {omitUnrenderableFields, parseRecords, parseStrings} from './fields'
import {parsePlan} from './parsePlan'
import type {DeviceStrategyStatus, StatusDevice} from './types'

const displayedFields = ['deviceId', 'channelId', 'productId', 'deviceName', 'deviceModelPic']

function parseStatusDevice(raw: unknown): StatusDevice {
  const device = omitUnrenderableFields(toRecord(raw) ?? {}, displayedFields)
  return {
    ...device,
    multiViewNum: parseNumber(device.multiViewNum) || 1,
    devPaasFlag: parseFlag(device.devPaasFlag),
    supportCloudAOR: parseFlag(device.supportCloudAOR),
    supportAiInsight: parseFlag(device.supportAiInsight),
  }
}

/** Parses a camera's plans, either from the server or from storage. */
export function parseDeviceStatus(raw: unknown): DeviceStrategyStatus {
  const status = toRecord(raw) ?? {}
  const insight = toRecord(status.aiInsightInfo)
  return {
    deviceInfo: parseStatusDevice(status.deviceInfo),
    strategyStatus: parseString(status.strategyStatus),
    strategyList: parseRecords(status.strategyList).map(parsePlan),
    freeStrategyStatus: parseString(status.freeStrategyStatus),
    firstPeriodFree: parseFlag(status.firstPeriodFree),
    fourBall: parseFlag(status.fourBall),
    unlimitedFlowFlag: parseFlag(status.unlimitedFlowFlag),
    expiredTime: parseString(status.expiredTime),
    accompanyDays: parseNumber(status.accompanyDays) ?? 0,
    extraRights: parseStrings(status.extraRights),
    collectRights: parseStrings(status.collectRights),
    DescriptiveAlert: parseFlag(status.DescriptiveAlert),
    humanAlarmStrategy: parseFlag(status.humanAlarmStrategy),
    inspectionStrategy: parseFlag(status.inspectionStrategy),
    messagePushFilter: parseString(status.messagePushFilter) || undefined,
    ...(insight && {
      aiInsightInfo: {
        strategyStatus: parseString(insight.strategyStatus),
        strategyInfo: parsePlan(insight.strategyInfo),
      },
    }),
    popRemind: parseFlag(status.popRemind),
  }
}
