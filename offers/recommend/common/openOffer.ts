import {openUrl} from '@app/services/base/openUrl'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import type {Camera} from '../../shared/camera'
import {openWebContainer, postNative, startModule} from '../core/bridge'

let lastOpenedAt = 0

/** Opens an offer's link, adding the camera and the entry point to its parameters. */
export function openOffer(link: string, enter_from: string, camera?: Partial<Camera>): void {
  lastOpenedAt = Date.now()
  openUrl(link, {...camera, enter_from}, {postNative, openWebContainer})
}

/** Opens the page that an offer leads to, by its module key and name. */
export function openOfferPage(page: {mk: string; mn: string}, enter_from: string, camera?: Camera): void {
  lastOpenedAt = Date.now()
  startModule({...page, ext: {...camera, enter_from}}).catch(showOpenFailure)
}

/** Whether the user has opened an offer since `time`. If so, they may have bought it. */
export const hasOpenedOfferSince = (time: number): boolean => lastOpenedAt >= time
