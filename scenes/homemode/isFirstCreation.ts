import {session} from '@app/runtime/session'
import {storage} from '../core/storage'

/** Whether the home mode that was just set up is this user's first. The next one will not be. */
export async function isFirstCreation(): Promise<boolean> {
  const key = `RN_Recommend_Data_${session.username}`
  const kept = await storage.get<{isArmedCreateGuided?: boolean}>(key)
  await storage.save(key, {isArmedCreateGuided: true})
  return kept?.isArmedCreateGuided !== true
}
