import {onScreen} from '../host/onScreen'
import type {Container} from '../host/types'

export interface FrameLook {
  /** Name of the script context. */
  name: string
  title: string
  /** Stacking order: frames with a higher level are in front. */
  level: number
  /** Whether the content behind the frame shows where its containers draw nothing. */
  isSeeThrough: boolean
  /** Area in which the frame draws and receives taps, as an SVG path. If undefined, it's the whole screen. */
  clip?: string
}

/**
 * Returns how the frames are stacked on the phone. Each frame is as large as the screen, even if its views are smaller,
 * so that plug-ins measure the dimensions of a phone.
 */
export function arrangeFrames(containers: readonly Container[]): FrameLook[] {
  const shown = onScreen(containers)
  const names = new Set(containers.flatMap(({context = []}) => context))
  // Keep the frames in the order of their names and stack them by `level`: an iframe reloads when it's moved in the
  // DOM.
  return [...names].sort().map(name => {
    const own = containers.filter(({context}) => context === name)
    const seen = own.filter(container => shown.includes(container))
    const newest = own.at(-1)
    const isCut = seen.length > 0 && seen.every(({place}) => place)
    return {
      name,
      title: `${newest?.module} ${newest?.component}`,
      level: containers.findLastIndex(({context}) => context === name) + 1,
      isSeeThrough: seen.length > 0 && seen.every(({popup, place}) => popup || place),
      clip: isCut ? seen.map(outlineOf).join('') : undefined,
    }
  })
}

const outlineOf = ({place}: Container) =>
  place ? `M${place.left} ${place.top}h${place.width}v${place.height}h${-place.width}z` : ''
