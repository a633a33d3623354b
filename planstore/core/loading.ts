import {type ContainerId, createContainerItems} from '@app/ui/containers'

interface LoadingOverlay {
  /** Route key of the screen where the loading started. `showLoading` doesn't know it, so `hasLoadingOverlay` sets it. */
  screen?: string | undefined
}

/**
 * Active loading overlays. Each belongs to the container that is in front when it starts, and is removed when that
 * container closes.
 */
const loadingOverlays = createContainerItems<LoadingOverlay>()
export const subscribeToLoadingOverlays = loadingOverlays.subscribe

/**
 * Covers the current screen with a loading overlay until the returned function is called. If calls overlap, the screen
 * stays covered until the last one ends.
 */
export function showLoading(): () => void {
  const id = loadingOverlays.add({})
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
 * Whether a container's current screen is covered by a loading overlay. That's only the screen where the loading
 * started, as the user isn't waiting on any other. Until the navigator is ready, `currentScreen` is undefined.
 */
export function hasLoadingOverlay(container: ContainerId | undefined, currentScreen: string | undefined): boolean {
  const containerOverlays = loadingOverlays.read().filter(overlay => overlay.container === container)
  // A new overlay has no screen yet. It was started on the current one.
  for (const overlay of containerOverlays) overlay.screen ??= currentScreen
  return containerOverlays.some(({screen}) => screen === currentScreen)
}
