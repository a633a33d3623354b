import {useSyncExternalStore} from 'react'
import {likesStore} from '../core/likesStore'
import type {Id, Likes} from '../core/types'

/** Returns a product's current likes, which may have changed on another screen since the product was loaded. */
export function useLikes(productId: Id | undefined, loadedLikes: Likes = {}): Likes {
  const known = useSyncExternalStore(likesStore.subscribe, () => likesStore.read(productId))
  return {...loadedLikes, ...known}
}
