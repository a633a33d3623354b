import {getScreenWidth} from '@app/ui/metrics'

/** A plan's card between two margins, as high as its design asks; `extra` height is in the design's own units. */
export function planCardSize(margin = 25, extra = 0): {width: number; height: number} {
  const width = getScreenWidth() - 2 * margin
  return {width, height: (width / 325) * (165 + extra)}
}
