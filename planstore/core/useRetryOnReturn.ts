import {useReturn} from '@app/runtime/screen/useReturn'

/** Retries a failed load when the user returns to the screen, because their network may be back by then. */
export function useRetryOnReturn(hasFailed: boolean, reload: () => Promise<void>): void {
  useReturn(() => {
    if (hasFailed) void reload()
  })
}
