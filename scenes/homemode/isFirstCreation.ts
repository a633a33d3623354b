import {session} from '@app/runtime/session'
import {storage} from '../core/storage'

/**
 * Whether the newly created home mode is this user's first. Also stores that there is one, so the next call returns
 * false.
 */
export async function isFirstCreation(): Promise<boolean> {
  const key = `RN_Recommend_Data_${session.username}`
  const kept = await storage.get<{isArmedCreateGuided?: boolean}>(key)
  await storage.save(key, {isArmedCreateGuided: true})
  return kept?.isArmedCreateGuided !== true
}
