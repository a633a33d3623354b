import {session} from '@app/runtime/session'
import type {Camera} from '../../shared/camera'
import {dispatch, type OfferListName, readStore} from './appModel'
import {buildInfo} from './buildInfo'

/** Lists whose entries hold a single service, in `chargeInfo`. The others hold several, in `serviceList`. */
const listsOfSingleServices: readonly OfferListName[] = [
  'CloudChargeInfoList',
  'SDCardStorageChargeInfoList',
  'PetCareStorageChargeInfoList',
  'PetCareReplayChargeInfoList',
]

const getPayloadField = (list: OfferListName) => (listsOfSingleServices.includes(list) ? 'chargeInfo' : 'serviceList')

const buildCacheKey = ({deviceId, channelId, productId}: Camera) =>
  [deviceId, channelId, productId, session.userId].join('_')

/** Returns the last cached payload for a camera and the signed-in user. */
export function getCachedOffers(list: OfferListName, camera: Camera): {payload: unknown; entry: object} | undefined {
  const key = buildCacheKey(camera)
  const entries = readStore().dataCacheOverSea[list]
  const entry = Array.isArray(entries) ? entries.find(entry => entry?.key === key) : undefined
  if (!entry) return undefined
  return {payload: entry[getPayloadField(list)], entry}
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
