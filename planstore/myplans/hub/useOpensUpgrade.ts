import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {checkBeforeFreeJump} from '../../common/devices/checkBeforeFreeJump'
import {useStore} from '../../core/appModel'
import {countCameraSlots} from '../../core/devices'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import type {Device} from '../../core/types'

/**
 * Whether a tap on the free plan offered for a camera opens a paid upgrade instead. Nobody can subscribe twice in the
 * App Store, so the camera is added to the existing subscription.
 */
export function useOpensUpgrade(device: Device): boolean {
  const {deviceId, channelId, productId, strategyStatus} = device
  const cameraSlots = countCameraSlots([device])
  const changedAt = useStore(({dataCache}) => dataCache.plansChangedAt)
  const [opensUpgrade, setOpensUpgrade] = useState(false)
  const hasFreePlanOffer = strategyStatus === 'existNotUsed'
  const mayNeedUpgrade = hasFreePlanOffer && enabledSupportBuy && Boolean(protectModuleConfig.appleFlag)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `changedAt` reruns the check, because a new plan for one camera can change the result for the others
  useEffect(() => {
    if (!mayNeedUpgrade) return
    let isCurrent = true
    checkBeforeFreeJump({deviceId, channelId, productId, multiView: cameraSlots}).then(({jumpPage}) => {
      if (isCurrent) setOpensUpgrade(jumpPage === 'upgradeIOSByChannel')
    }, reportError)
    return () => {
      isCurrent = false
    }
  }, [mayNeedUpgrade, deviceId, channelId, productId, cameraSlots, changedAt])
  return mayNeedUpgrade && opensUpgrade
}
