import {countCameraSlots} from '../../core/devices'
import type {Device} from '../../core/types'

type Camera = Pick<Device, 'key' | 'channels' | '_binded'>
/** Returns the number of plan slots that the cameras take up, one per lens. */
export const countLenses = (cameras: readonly Camera[]): number =>
  countCameraSlots(cameras.map(({channels}) => ({channels})))

/** `goods` for a gift card that pays for a specific offer, `plain` for any other. */
export type CardKind = 'plain' | 'goods'

/**
 * Returns the new selection after a tap on a camera, or 'full' if the camera would exceed the limit. If the limit is
 * one, the camera replaces the selected one, except with a gift card. A plain card accepts any first camera, however
 * many lenses it has.
 */
export function toggleCamera<C extends Camera>(
  chosen: readonly C[],
  camera: C,
  limit: number,
  card?: CardKind,
): C[] | 'full' {
  const others = chosen.filter(({key}) => key !== camera.key)
  if (others.length < chosen.length) return others
  if (card === 'plain' && !chosen.length) return [camera]
  const next = !card && limit === 1 ? [camera] : [...chosen, camera]
  // Cameras that already belong to the plan can be selected again, even if they exceed its limit.
  return countLenses(next) > limit && !next.every(({_binded}) => _binded) ? 'full' : next
}
