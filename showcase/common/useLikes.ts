import {useSyncExternalStore} from 'react'
import {likes} from '../core/likes'
import type {Id, Likes} from '../core/types'

/** Returns a product's current likes, including changes made on other screens. `told` came with the product. */
export function useLikes(productId: Id | undefined, told: Likes = {}): Likes {
  const known = useSyncExternalStore(likes.subscribe, () => likes.read(productId))
  return {...told, ...known}
}
