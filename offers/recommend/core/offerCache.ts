import {session} from '@app/runtime/session'
import type {Camera} from '../../shared/camera'
import {dispatch, type OfferListName, readStore} from './appModel'
import {buildInfo} from './buildInfo'

/** Name of the payload field in a list's entries: `serviceList` for several services, `chargeInfo` for a single one. */
const fieldOf = (list: OfferListName) =>
  /ChargeInfoList$/.test(list) ? ('chargeInfo' as const) : ('serviceList' as const)

const keyOf = ({deviceId, channelId, productId}: Camera) => [deviceId, channelId, productId, session.userId].join('_')

/** Returns the last cached payload for a camera and the signed-in user. */
export function recall(list: OfferListName, camera: Camera): {payload: unknown; entry: object} | undefined {
  const key = keyOf(camera)
  const entries = readStore().dataCacheOverSea[list]
  const entry = Array.isArray(entries) ? entries.find(entry => entry?.key === key) : undefined
  return entry && {payload: entry[fieldOf(list)], entry}
}

/** Caches a payload for a camera and the signed-in user. */
export function keepOffers(list: OfferListName, camera: Camera, payload: unknown): void {
  const versions = {rn_version: buildInfo.version, app_version: session.clientVersion}
  dispatch.dataCacheOverSea.keepOffers({list, key: keyOf(camera), fields: {[fieldOf(list)]: payload, ...versions}})
}
