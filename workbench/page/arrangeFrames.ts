import {onScreen} from '../host/onScreen'
import type {Container} from '../host/types'

export interface FrameLook {
  /** Of the script context. */
  name: string
  title: string
  /** Higher ones lie over lower ones. */
  level: number
  /** What lies behind it shows where its pages draw nothing. */
  isSeeThrough: boolean
  /** The part of the phone that it draws on and takes taps for, as a path; all of it without one. */
  clip?: string
}

/** How the frames lie over the phone: each as large as it, whatever the place of its views, so that sizes are a phone's. */
export function arrangeFrames(containers: readonly Container[]): FrameLook[] {
  const shown = onScreen(containers)
  const names = new Set(containers.flatMap(({context = []}) => context))
  // A frame that is moved among its neighbours loads anew: they stand by name, and the level brings them forward.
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
