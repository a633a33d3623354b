import {openUrl} from '@app/services/base/openUrl'
import type {Camera} from '../../shared/camera'
import {openWebContainer, postNative} from '../core/bridge'

/** Follows an offer's link; a camera goes along, with or without a product. */
export const openOffer = (link: string, enter_from: string, camera?: Partial<Camera>): void =>
  openUrl(link, {...camera, enter_from}, {postNative, openWebContainer})
