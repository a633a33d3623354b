import {session} from '@app/runtime/session'
import type {Camera} from '../../shared/camera'
import {dispatch, type OfferListName, readStore} from './appModel'
import {buildInfo} from './buildInfo'

/**
 * Returns the name of the payload field in a list's entries: `serviceList` for several services, `chargeInfo` for a
 * single one.
 */
const getPayloadField = (list: OfferListName) =>
  /ChargeInfoList$/.test(list) ? ('chargeInfo' as const) : ('serviceList' as const)

const buildCacheKey = ({deviceId, channelId, productId}: Camera) =>
  [deviceId, channelId, productId, session.userId].join('_')

/** Returns the last cached payload for a camera and the signed-in user. */
export function getCachedOffers(list: OfferListName, camera: Camera): {payload: unknown; entry: object} | undefined {
  const key = buildCacheKey(camera)
  const entries = readStore().dataCacheOverSea[list]
  const entry = Array.isArray(entries) ? entries.find(entry => entry?.key === key) : undefined
  return entry && {payload: entry[getPayloadField(list)], entry}
}

/** Caches a payload for a camera and the signed-in user. */
export function cacheOffers(list: OfferListName, camera: Camera, payload: unknown): void {
  const versions = {rn_version: buildInfo.version, app_version: session.clientVersion}
  dispatch.dataCacheOverSea.keepOffers({
    list,
    key: buildCacheKey(camera),
    fields: {[getPayloadField(list)]: payload, ...versions},
  })
}
