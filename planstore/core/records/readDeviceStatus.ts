import {flag, number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {plain, records, texts} from './fields'
import {readPlan} from './readPlan'
import type {DeviceStrategyStatus, StatusDevice} from './types'

const shown = ['deviceId', 'channelId', 'productId', 'deviceName', 'deviceModelPic']

function readDevice(raw: unknown): StatusDevice {
  const device = plain(recordOf(raw) ?? {}, shown)
  return {
    ...device,
    multiViewNum: number(device.multiViewNum) || 1,
    devPaasFlag: flag(device.devPaasFlag),
    supportCloudAOR: flag(device.supportCloudAOR),
    supportAiInsight: flag(device.supportAiInsight),
  }
}

/** Parses the plans of a camera, as sent by the server or as stored. */
export function readDeviceStatus(raw: unknown): DeviceStrategyStatus {
  const status = recordOf(raw) ?? {}
  const insight = recordOf(status.aiInsightInfo)
  return {
    deviceInfo: readDevice(status.deviceInfo),
    strategyStatus: text(status.strategyStatus),
    strategyList: records(status.strategyList).map(readPlan),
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
      aiInsightInfo: {strategyStatus: text(insight.strategyStatus), strategyInfo: readPlan(insight.strategyInfo)},
    }),
    popRemind: flag(status.popRemind),
  }
}

/** Whether the camera belongs to another user. */
export const isSharedDevice = ({deviceOwnerId}: Pick<StatusDevice, 'deviceOwnerId'>, userId: unknown): boolean =>
  Boolean(deviceOwnerId) && String(deviceOwnerId) !== String(userId)
