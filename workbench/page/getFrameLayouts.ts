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
  const visibleContainers = getVisibleContainers(containers)
  const names = new Set(containers.map(({context}) => context).filter(context => context !== undefined))
  // An iframe reloads when it's moved in the DOM, so sort the frames by name, and stack them by `level` instead.
  return [...names].sort().map(name => {
    const ownContainers = containers.filter(({context}) => context === name)
    const newest = ownContainers.at(-1)
    const visible = ownContainers.filter(container => visibleContainers.includes(container))
    const isVisible = visible.length > 0
    const hasOnlyViews = visible.every(({place}) => place)
    return {
      name,
      title: `${newest?.module} ${newest?.component}`,
      level: containers.findLastIndex(({context}) => context === name) + 1,
      isSeeThrough: isVisible && visible.every(({popup, place}) => popup || place),
      clip: isVisible && hasOnlyViews ? visible.map(getClipPath).join('') : undefined,
    }
  })
}

/** Returns the outline of an embedded view as an SVG path. */
function getClipPath({place}: Container): string {
  if (!place) return ''
  const {left, top, width, height} = place
  return `M${left} ${top}h${width}v${height}h${-width}z`
}
