import {reportError} from '@app/runtime/errors/reportError'
import {parseFlag} from '@app/runtime/parse/fields'
import {session} from '@app/runtime/session'
import {getUnparsedCameras} from '../../core/records/parseCamera'
import type {StrategyInfo} from '../../core/records/types'
import {fetchDeviceStatus, getDeviceStrategyStatusPageList} from '../../core/services/device'
import {GetUpgradeGoodList} from '../../core/services/goods'
import {requestUpgradeButtonVisible} from '../../core/services/plans'
import {decideInsightButton, type InsightButton} from './decideInsightButton'

async function fetchCanUpgradeToPro({id = '', serviceTime, grade, allowDeviceNum}: StrategyInfo): Promise<boolean> {
  const upgradeType = 'levelAndTime'
  const {result} = await requestUpgradeButtonVisible({id, upgradeType})
  if (!parseFlag(result)) return false
  const goods = await GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber: allowDeviceNum, upgradeType})
  return goods.some(({grade}) => grade === 'Pro')
}

/** Determines what the button offers to this user. If a request fails, the button just leaves the screen. */
export async function fetchInsightButton(enterFrom: string): Promise<InsightButton> {
  try {
    // Ten entries show whether the user has several cameras, even if the first one has several lenses.
    const {deviceList} = await getDeviceStrategyStatusPageList({offset: 0, limit: 10})
    const devices = getUnparsedCameras(deviceList).filter(({deviceId}) => deviceId)
    return await decideInsightButton(devices, {
      userId: session.userId,
      fetchStatus: device => fetchDeviceStatus(device, enterFrom),
      canUpgradeToPro: fetchCanUpgradeToPro,
    })
  } catch (failure) {
    reportError(failure)
    return {kind: 'default'}
  }
}
