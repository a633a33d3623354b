import {useSyncExternalStore} from 'react'
import {likes} from '../core/likes'
import type {Id, Likes} from '../core/types'

/** A product's likes as they are now, wherever the user has changed them; `told` came with the product. */
export function useLikes(productId: Id | undefined, told: Likes = {}): Likes {
  const known = useSyncExternalStore(likes.subscribe, () => likes.read(productId))
  return {...told, ...known}
}
