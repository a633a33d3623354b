import {useUserId} from '@app/runtime/useUserId'
import {useEffect} from 'react'
import {refreshResources} from '../core/promotionResources'

/** Asks for the looks of running promotions as soon as they are wanted, and again for another user. */
export function useFreshResources(areWanted: boolean): void {
  const userId = useUserId()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each user has their own
  useEffect(() => void (areWanted && refreshResources()), [areWanted, userId])
}
