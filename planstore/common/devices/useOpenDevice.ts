import {camerasOf} from '../../core/devices'
import {useGo} from '../../core/go'
import {enabledSupportBuy, supportFree} from '../../core/settings/editionSwitches'
import type {Device} from '../../core/types'
import {rowStatus} from './rowStatus'
import {useFreeJump} from './useFreeJump'

/** Returns a function that opens what a camera in a list needs: its own screen, the store or its free plan. */
export function useOpenDevice() {
  const go = useGo()
  const freeJump = useFreeJump()
  return (device: Device) => {
    const {deviceId, channelId, productId, isShare = false, strategyStatus, unlimitedFlowFlag} = device
    const leadsTo = unlimitedFlowFlag ? 'service' : rowStatus(strategyStatus)?.leadsTo
    if (!leadsTo) return
    if (leadsTo === 'free' && supportFree)
      void freeJump({...device, multiView: camerasOf([device])}, {isShare, last_page: 'myServiceDetail'})
    else if (leadsTo === 'buy' && enabledSupportBuy)
      go({route: 'vipStrategyGoods', params: {deviceList: [device], isShare}})
    else go({route: 'vipStrategyServiceDetail', params: {deviceId, channelId, productId}})
  }
}
