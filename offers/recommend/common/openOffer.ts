import {openUrl} from '@app/services/base/openUrl'
import {tellNotOpened} from '@app/services/base/tellNotOpened'
import type {Camera} from '../../shared/camera'
import {openWebContainer, postNative, startModule} from '../core/bridge'

let followedAt = 0

/** Follows an offer's link; a camera goes along, with or without a product. */
export function openOffer(link: string, enter_from: string, camera?: Partial<Camera>): void {
  followedAt = Date.now()
  openUrl(link, {...camera, enter_from}, {postNative, openWebContainer})
}

/** Follows an offer to a page of the app, by its module and name. */
export function openOfferPage(page: {mk: string; mn: string}, enter_from: string, camera?: Camera): void {
  followedAt = Date.now()
  startModule({...page, ext: {...camera, enter_from}}).catch(tellNotOpened)
}

/** Whether an offer was followed since then: it may have been taken. */
export const followedSince = (time: number): boolean => followedAt >= time
