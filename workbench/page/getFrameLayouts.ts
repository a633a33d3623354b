import {getVisibleContainers} from '../host/getVisibleContainers'
import type {Container} from '../host/types'

export interface FrameLayout {
  /** Name of the JS context that runs in the frame. */
  name: string
  title: string
  /** Stacking order: frames with a higher level are in front. */
  level: number
  /** Whether the frame is transparent where its containers draw nothing. */
  isSeeThrough: boolean
  /** Area in which the frame draws and receives taps, as an SVG path. If undefined, it's the whole screen. */
  clip?: string
}

/**
 * Returns how the frames are stacked on the phone. Each frame is as large as the screen, even if its views are smaller,
 * so that plug-ins measure the dimensions of a phone.
 */
export function getFrameLayouts(containers: readonly Container[]): FrameLayout[] {
  const shown = getVisibleContainers(containers)
  const names = new Set(containers.flatMap(({context = []}) => context))
  // An iframe reloads when it's moved in the DOM, so sort the frames by name, and stack them by `level` instead.
  return [...names].sort().map(name => {
    const own = containers.filter(({context}) => context === name)
    const visible = own.filter(container => shown.includes(container))
    const newest = own.at(-1)
    const isClipped = visible.length > 0 && visible.every(({place}) => place)
    return {
      name,
      title: `${newest?.module} ${newest?.component}`,
      level: containers.findLastIndex(({context}) => context === name) + 1,
      isSeeThrough: visible.length > 0 && visible.every(({popup, place}) => popup || place),
      clip: isClipped ? visible.map(getClipPath).join('') : undefined,
    }
  })
}

const getClipPath = ({place}: Container) =>
  place ? `M${place.left} ${place.top}h${place.width}v${place.height}h${-place.width}z` : ''
