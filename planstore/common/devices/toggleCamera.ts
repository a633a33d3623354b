import {camerasOf} from '../../core/devices'
import type {Device} from '../../core/types'

type Camera = Pick<Device, 'key' | 'channels'> & {_binded?: unknown}
/** A camera with several lenses takes a place for each. */
export const lensesOf = (cameras: readonly Camera[]): number => camerasOf(cameras.map(({channels}) => ({channels})))

/** Of a card for a certain offer, or for any plan of its size. */
export type CardKind = 'plain' | 'goods'

/**
 * The new choice, or 'full' when the camera does not fit. Taking one out always works; with room for one, a tick moves. A
 * card moves none, and a plain one takes any first camera, however many lenses that has.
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
  // What a plan has goes back in, also where it takes more places than were sold.
  return lensesOf(next) > limit && !next.every(({_binded}) => _binded) ? 'full' : next
}
