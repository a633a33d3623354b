import type {Device} from '../../core/types'

type Camera = Pick<Device, 'key' | 'channels' | '_binded'>

/** Returns the number of plan slots that the cameras take up, one per lens. */
export const countLenses = (cameras: readonly Camera[]): number =>
  cameras.reduce((sum, {channels}) => sum + (channels?.length || 1), 0)

export interface ToggleRules {
  /** Maximum number of lenses. */
  limit: number
  /** Set if a gift card pays for the plan. Some cards are only for a specific offer. */
  card?: 'withOffer' | 'withoutOffer' | undefined
}

/**
 * Returns the new selection after a tap on a camera, or 'full' if the camera would exceed the limit. If the limit is
 * one, the camera replaces the selected one, except with a gift card. A card without an offer accepts any first camera,
 * however many lenses it has.
 */
export function toggleCamera<C extends Camera>(
  chosen: readonly C[],
  camera: C,
  {limit, card}: ToggleRules,
): C[] | 'full' {
  const isSelected = chosen.some(({key}) => key === camera.key)
  if (isSelected) return chosen.filter(({key}) => key !== camera.key)
  if (card === 'withoutOffer' && chosen.length === 0) return [camera]
  const replacesSelection = limit === 1 && !card
  const next = replacesSelection ? [camera] : [...chosen, camera]
  // Cameras that already belong to the plan can be selected again, even if they exceed its limit.
  const allBelongToPlan = next.every(({_binded}) => _binded)
  return countLenses(next) > limit && !allBelongToPlan ? 'full' : next
}
