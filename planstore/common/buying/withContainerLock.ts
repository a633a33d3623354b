import type {Container} from '../../core/containers'
import {showLoading} from '../../core/loading'

/** Locked containers, with callbacks that hide the loading overlays of attempts made in the meantime. */
const lockedContainers = new WeakMap<object, (() => void)[]>()

/**
 * Allows only one order, free plan claim, card redemption or camera binding at a time in a container, even from a sheet
 * or a remounted screen. An attempt made in the meantime only shows the loading overlay until the first task has ended.
 * `work` may call `release` to unlock the container early.
 */
export async function withContainerLock<T>(
  container: Container,
  work: (release: () => void) => Promise<T>,
): Promise<T | undefined> {
  const callbacksOfRunningTask = lockedContainers.get(container)
  if (callbacksOfRunningTask) {
    // Show the loading overlay here, too, because the running task's own may be on a screen that the user has left.
    callbacksOfRunningTask.push(showLoading())
    return undefined
  }
  const hideCallbacks: (() => void)[] = []
  lockedContainers.set(container, hideCallbacks)
  let isReleased = false
  const release = () => {
    // After an early release, the lock may belong to the next task by the time this one ends.
    if (isReleased) return
    isReleased = true
    lockedContainers.delete(container)
    for (const hide of hideCallbacks) hide()
  }
  try {
    return await work(release)
  } finally {
    release()
  }
}
