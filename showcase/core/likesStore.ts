import type {Id, Likes} from './types'

/** Whether the user likes a product, and how many users do. */
type LikeStatus = Pick<Likes, 'enjoyFlag' | 'enjoyNum'>

interface LikeEntry {
  likes: LikeStatus
  /** Number of changes by the user that had been made when these likes were requested or changed. */
  version: number
}

/**
 * Creates a store with the likes of all products, which keeps the screens in sync. Changes by the user take precedence
 * over responses to earlier requests.
 */
export function createLikesStore() {
  const entries = new Map<string, LikeEntry>()
  const listeners = new Set<() => void>()
  /** Number of changes by the user so far, to detect outdated responses. */
  let latestVersion = 0

  const getEntry = (productId: Id | undefined) => entries.get(String(productId))
  const read = (productId: Id | undefined): LikeStatus | undefined => getEntry(productId)?.likes
  function save(productId: Id, entry: LikeEntry) {
    entries.set(String(productId), entry)
    for (const listener of listeners) listener()
  }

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
      const version = latestVersion
      return (productId: Id | undefined, {enjoyFlag, enjoyNum}: LikeStatus) => {
        const hasLikes = enjoyFlag !== undefined || enjoyNum !== undefined
        if (productId === undefined || !hasLikes) return
        const knownVersion = getEntry(productId)?.version ?? 0
        if (knownVersion <= version) save(productId, {likes: {enjoyFlag, enjoyNum}, version})
      }
    },
    /**
     * Stores a like or its removal once the server has confirmed it. Repeated calls change the count only once. `shown`
     * is the status on the screen, from which to count if none is stored.
     */
    setLike(productId: Id, status: 0 | 1, shown: LikeStatus) {
      latestVersion += 1
      const {enjoyFlag, enjoyNum = 0} = read(productId) ?? shown
      const wasLiked = enjoyFlag === 1
      const isLiked = status === 1
      let count = enjoyNum
      if (isLiked && !wasLiked) count += 1
      if (wasLiked && !isLiked) count -= 1
      save(productId, {likes: {enjoyFlag: status, enjoyNum: Math.max(0, count)}, version: latestVersion})
    },
  }
}

/** Likes of all products that the showcase has loaded. */
export const likesStore = createLikesStore()
