import {reportError} from '@app/runtime/errors/reportError'
import {likesStore} from './likesStore'
import {productEnjoy} from './services/productServices'
import type {Id, Likes} from './types'

/** Likes a product, or removes the like. The change shows once the server has confirmed it. */
export async function toggleLike(productId: Id, shown: Likes): Promise<void> {
  if (shown.enjoySwitch !== 1) return
  const {enjoyFlag} = likesStore.read(productId) ?? shown
  const status = enjoyFlag === 1 ? 0 : 1
  try {
    const isSaved = await productEnjoy({productId, status})
    if (isSaved) likesStore.setLike(productId, status, shown)
  } catch (failure) {
    reportError(failure)
  }
}
