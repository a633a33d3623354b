import {openUrl} from '@app/services/base/openUrl'
import {tellNotOpened} from '@app/services/base/tellNotOpened'
import type {Camera} from '../../shared/camera'
import {openWebContainer, postNative, startModule} from '../core/bridge'

let followedAt = 0

/** Opens an offer's link and passes the camera along. The camera's product ID may be missing. */
export function openOffer(link: string, enter_from: string, camera?: Partial<Camera>): void {
  followedAt = Date.now()
  openUrl(link, {...camera, enter_from}, {postNative, openWebContainer})
}

/** Opens the page that an offer leads to, by its module key and name. */
export function openOfferPage(page: {mk: string; mn: string}, enter_from: string, camera?: Camera): void {
  followedAt = Date.now()
  startModule({...page, ext: {...camera, enter_from}}).catch(tellNotOpened)
}

/** Whether the user has opened an offer since `time`. If so, they may have bought it. */
export const followedSince = (time: number): boolean => followedAt >= time
