import {camerasOf} from '../../core/devices'
import type {Device} from '../../core/types'

type Camera = Pick<Device, 'key' | 'channels'> & {_binded?: unknown}
/** Counts the places that cameras take in a plan: one for each lens. */
export const lensesOf = (cameras: readonly Camera[]): number => camerasOf(cameras.map(({channels}) => ({channels})))

/** `goods` for a card that pays for a specific offer, `plain` for a card that is valid for any plan of its size. */
export type CardKind = 'plain' | 'goods'

/**
 * Returns the new selection after a tap on a camera, or 'full' if the camera doesn't fit. A selected camera can always
 * be removed. If only one is allowed, a tap replaces the selected camera, except with a card. A plain card accepts any
 * first camera, however many lenses it has.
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
  // Cameras that belong to the plan can always be added back, even if they take more places than were sold.
  return lensesOf(next) > limit && !next.every(({_binded}) => _binded) ? 'full' : next
}
