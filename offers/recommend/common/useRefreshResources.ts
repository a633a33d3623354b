import {useUserId} from '@app/runtime/useUserId'
import {useEffect} from 'react'
import {refreshResources} from '../core/promotionResources'

/** Refreshes promotion resources (colors and images) once `enabled` is true, and again for another user. */
export function useRefreshResources(enabled: boolean): void {
  const userId = useUserId()
  // biome-ignore lint/correctness/useExhaustiveDependencies: resources differ per user
  useEffect(() => {
    if (enabled) void refreshResources()
  }, [enabled, userId])
}
