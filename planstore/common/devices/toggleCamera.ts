import type {Device} from '../../core/types'

type Camera = Pick<Device, 'key' | 'channels' | '_binded'>

/** Returns the number of plan slots that the cameras take up, one per lens. */
export const countLenses = (cameras: readonly Camera[]): number =>
  cameras.reduce((sum, {channels}) => sum + (channels?.length || 1), 0)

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
  const replacesSelection = limit === 1 && !card
  const next = replacesSelection ? [camera] : [...chosen, camera]
  // Cameras that already belong to the plan can be selected again, even if they exceed its limit.
  const allBelongToPlan = next.every(({_binded}) => _binded)
  return countLenses(next) > limit && !allBelongToPlan ? 'full' : next
}
