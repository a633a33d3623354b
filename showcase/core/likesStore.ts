import {reportError} from '@app/runtime/errors/reportError'
import {productEventInfo} from './services/homeServices'
import {productEnjoy} from './services/productServices'
import type {Id, Likes} from './types'

/** Whether the user likes a product, and how many users do. */
type LikeStatus = Pick<Likes, 'enjoyFlag' | 'enjoyNum'>

/**
 * Creates a store with the likes of all products, which keeps the screens in sync. Changes by the user take precedence
 * over responses to earlier requests.
 */
export function createLikesStore() {
  const known = new Map<string, {likes: LikeStatus; changeCount: number}>()
  const listeners = new Set<() => void>()
  /** Number of changes by the user, to detect outdated responses. */
  let changeCount = 0

  function put(productId: Id, likes: LikeStatus, changeCount: number) {
    known.set(String(productId), {likes, changeCount})
    for (const listener of listeners) listener()
  }
  const read = (productId: Id | undefined): LikeStatus | undefined => known.get(String(productId))?.likes

  return {
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    read,
    /**
     * Must be called before each request. Returns a function that stores the response, unless the user has changed the
     * like since.
     */
    beginRequest() {
      const countAtRequest = changeCount
      return (productId: Id | undefined, {enjoyFlag, enjoyNum}: LikeStatus) => {
        const hasLikes = productId !== undefined && (enjoyFlag ?? enjoyNum) !== undefined
        if (hasLikes && (known.get(String(productId))?.changeCount ?? 0) <= countAtRequest)
          put(productId, {enjoyFlag, enjoyNum}, countAtRequest)
      }
    },
    /** Stores a like or its removal once the server has confirmed it. Repeated calls change the count only once. */
    setLike(productId: Id, status: 0 | 1, shown: LikeStatus) {
      const {enjoyFlag, enjoyNum = 0} = read(productId) ?? shown
      changeCount += 1
      const isChange = (enjoyFlag === 1) !== (status === 1)
      put(
        productId,
        {enjoyFlag: status, enjoyNum: Math.max(0, enjoyNum + (isChange ? 2 * status - 1 : 0))},
        changeCount,
      )
    },
  }
}

export const likesStore = createLikesStore()

async function requestLikes(productId: Id): Promise<Likes> {
  const storeLikes = likesStore.beginRequest()
  try {
    const likes = (await productEventInfo({productIdList: [productId]})).list[0] ?? {}
    storeLikes(productId, likes)
    return likes
  } catch (failure) {
    reportError(failure)
    return {}
  }
}

const pendingRequests = new Map<string, Promise<Likes>>()

/**
 * Fetches a product's likes, and whether it can be liked and shared. Empty if the request fails. If an earlier request
 * for the product is still pending, the first response counts.
 */
export function fetchLikes(productId: Id): Promise<Likes> {
  const key = String(productId)
  const own = requestLikes(productId)
  const first = Promise.race([pendingRequests.get(key) ?? own, own]).finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, first)
  return first
}

/** Likes a product, or removes the like. The change shows once the server has confirmed it. */
export async function toggleLike(productId: Id, shown: Likes): Promise<void> {
  if (shown.enjoySwitch !== 1) return
  const status = (likesStore.read(productId) ?? shown).enjoyFlag === 1 ? 0 : 1
  try {
    if (await productEnjoy({productId, status})) likesStore.setLike(productId, status, shown)
  } catch (failure) {
    reportError(failure)
  }
}
