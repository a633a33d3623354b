import {type ContainerId, createContainerItems} from '@app/ui/containers'

interface OverlayEntry {
  /** Route key of the screen where the loading started. `assignScreen` sets it, as `showLoading` doesn't know it. */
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
 * Whether a screen is covered by a loading overlay. That's only the screen where the loading started, as the user isn't
 * waiting on any other.
 */
export function hasLoadingOverlay(container: ContainerId | undefined, screen: string | undefined): boolean {
  const containerOverlays = loadingOverlays.read().filter(overlay => overlay.container === container)
  for (const overlay of containerOverlays) assignScreen(overlay, screen)
  return containerOverlays.some(({startedOn}) => startedOn.screen === screen)
}

/** Assigns a new overlay to the current screen. Until the navigator is ready, that is undefined. */
function assignScreen({startedOn}: OverlayEntry, currentScreen: string | undefined): void {
  startedOn.screen ??= currentScreen
}
