import {openUrl} from '@app/services/base/openUrl'
import type {Camera} from '../../shared/camera'
import {openWebContainer, postNative} from '../core/bridge'

let followedAt = 0

/** Follows an offer's link; a camera goes along, with or without a product. */
export function openOffer(link: string, enter_from: string, camera?: Partial<Camera>): void {
  followedAt = Date.now()
  openUrl(link, {...camera, enter_from}, {postNative, openWebContainer})
}

/** Whether an offer was followed since then: it may have been taken. */
export const followedSince = (time: number): boolean => followedAt >= time
