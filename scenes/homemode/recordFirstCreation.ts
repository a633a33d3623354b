import {session} from '@app/runtime/session'
import {storage} from '../core/storage'

/** Records that the user has created a home mode. Returns whether it was their first. */
export async function recordFirstCreation(): Promise<boolean> {
  const key = `RN_Recommend_Data_${session.username}`
  const stored = await storage.get<{isArmedCreateGuided?: boolean}>(key)
  await storage.save(key, {isArmedCreateGuided: true})
  return stored?.isArmedCreateGuided !== true
}
