import {type ContainerId, createContainerItems} from '@app/ui/containers'

/**
 * A loading overlay. `screen` is the route key of the screen where the loading started, set once the navigator is
 * ready.
 */
interface OverlayEntry {
  startedOn: {screen?: string | undefined}
}

/**
 * Active loading overlays. Each belongs to the container that is in front when it starts, and is removed when that
 * container closes.
 */
const loadingOverlays = createContainerItems<OverlayEntry>()
export const subscribeToLoadingOverlays = loadingOverlays.subscribe

/**
 * Covers the current screen with a loading overlay until the returned function is called. If calls overlap, the screen
 * stays covered until the last one ends.
 */
export function showLoading(): () => void {
  const id = loadingOverlays.add({startedOn: {}})
  return () => loadingOverlays.remove([id])
}

/** Covers the screen with a loading overlay until the promise settles. */
export async function withLoading<T>(work: Promise<T>): Promise<T> {
  const hide = showLoading()
  try {
    return await work
  } finally {
    hide()
  }
}

/**
 * Delay in milliseconds before a loading indicator shows. Most responses arrive sooner, and an indicator would only
 * flicker.
 */
export const LOADING_DELAY_MS = 400

/** Calls a function if the promise takes longer than `LOADING_DELAY_MS`. */
export async function callIfSlow<T>(work: Promise<T>, onSlow: () => void): Promise<T> {
  const timer = setTimeout(onSlow, LOADING_DELAY_MS)
  try {
    return await work
  } finally {
    clearTimeout(timer)
  }
}

/**
 * Whether a screen is covered by a loading overlay. That's only the screen where the loading started, as the user isn't
 * waiting on any other.
 */
export function hasLoadingOverlay(container: ContainerId | undefined, screen: string | undefined): boolean {
  const containerOverlays = loadingOverlays.read().filter(overlay => overlay.container === container)
  for (const {startedOn} of containerOverlays) startedOn.screen ??= screen
  return containerOverlays.some(({startedOn}) => startedOn.screen === screen)
}
