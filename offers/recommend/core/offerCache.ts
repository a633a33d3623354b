import {session} from '@app/runtime/session'
import type {Camera} from '../../shared/camera'
import {dispatch, type OfferListName, readStore} from './appModel'
import {buildInfo} from './buildInfo'

/** What a list holds of a camera: all its services, or the one that the view shows. */
const fieldOf = (list: OfferListName) =>
  /ChargeInfoList$/.test(list) ? ('chargeInfo' as const) : ('serviceList' as const)

const keyOf = ({deviceId, channelId, productId}: Camera) => [deviceId, channelId, productId, session.userId].join('_')

/** The last answer about a camera for this user. */
export function recall(list: OfferListName, camera: Camera): {payload: unknown; entry: object} | undefined {
  const key = keyOf(camera)
  const entries = readStore().dataCacheOverSea[list]
  const entry = Array.isArray(entries) ? entries.find(entry => entry?.key === key) : undefined
  return entry && {payload: entry[fieldOf(list)], entry}
}

/** Keeps an answer for the camera and the user who is signed in. */
export function keepOffers(list: OfferListName, camera: Camera, payload: unknown): void {
  const versions = {rn_version: buildInfo.version, app_version: session.clientVersion}
  dispatch.dataCacheOverSea.keepOffers({list, key: keyOf(camera), fields: {[fieldOf(list)]: payload, ...versions}})
}
