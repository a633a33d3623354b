import {deviceKey} from './cameraKeys'
import type {Device} from './types'

const statusOrder = ['expired', 'soonExpired', 'existNotUsed', 'notExist']
const OTHER_STATUS_RANK = statusOrder.length
/** Cameras with this rank or a higher one can't get a plan. */
const FIRST_EXCLUDED_RANK = OTHER_STATUS_RANK + 1

/**
 * Sorts cameras for buying a plan: those whose plan has expired first, those that can't get one last and disabled. With
 * `paasOnly`, only cameras with `devPaasFlag` can get one. Lenses have to be grouped already.
 */
export function sortForBuying(devices: Device[], paasOnly = false): Device[] {
  // Cameras with the same rank keep this order.
  const singleLensFirst = [...devices.filter(device => !hasLenses(device)), ...devices.filter(hasLenses)]
  const rows = singleLensFirst.map(copyMainLens).map(device => {
    const rank = getBuyingRank(device, paasOnly)
    const row: Device = {...device, key: deviceKey(device)}
    if (rank >= FIRST_EXCLUDED_RANK) row.disabled = true
    return {rank, row}
  })
  return rows.sort((a, b) => a.rank - b.rank).map(({row}) => row)
}

/** A camera with several lenses can get a plan if its main lens can, whichever lens the server lists first. */
function copyMainLens(device: Device): Device {
  const {channels = []} = device
  const mainLens = channels.find(({channelId}) => Number(channelId) === 0)
  return mainLens ? {...mainLens, channels} : device
}

const hasLenses = ({channels = []}: Device) => channels.length > 0

function getBuyingRank(device: Device, paasOnly: boolean): number {
  if (device.currentRenewFlag) return FIRST_EXCLUDED_RANK
  if (paasOnly && !device.devPaasFlag) return FIRST_EXCLUDED_RANK + 1
  if (device.deviceSupport === false) return FIRST_EXCLUDED_RANK + 2
  const statusRank = statusOrder.indexOf(device.strategyStatus ?? '')
  return statusRank < 0 ? OTHER_STATUS_RANK : statusRank
}
