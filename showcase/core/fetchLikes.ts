import {reportError} from '@app/runtime/errors/reportError'
import {likesStore} from './likesStore'
import {productEventInfo} from './services/homeServices'
import type {Id, Likes} from './types'

const pendingRequests = new Map<string, Promise<Likes>>()

/**
 * Fetches a product's likes, and whether it can be liked and shared. Empty if the request fails. While a request is
 * pending, another call sends its own and returns the first response to either, so that a second tap needn't wait.
 */
export function fetchLikes(productId: Id): Promise<Likes> {
  const key = String(productId)
  const request = requestLikes(productId)
  const earlierRequest = pendingRequests.get(key)
  const requests = earlierRequest ? [earlierRequest, request] : [request]
  const firstResponse = Promise.race(requests).finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, firstResponse)
  return firstResponse
}

async function requestLikes(productId: Id): Promise<Likes> {
  const storeLikes = likesStore.beginRequest()
  try {
    const response = await productEventInfo({productIdList: [productId]})
    const likes = response.list[0] ?? {}
    storeLikes(productId, likes)
    return likes
  } catch (failure) {
    reportError(failure)
    return {}
  }
}
