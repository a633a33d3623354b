import {sameId} from '@app/runtime/read/sameId'
import {session} from '@app/runtime/session'
import type {Family} from './appModel'
import {readRows} from './readRow'
import {storage} from './storage'

const LIST = 'RN_ZadudidarazUrede_FamilyList'
const USER = `${LIST}_User`

/**
 * The user's homes, cached on the phone. Other code reads the same list, which doesn't name its owner, so the user's ID
 * is stored under a separate key.
 */
export const keptFamilies = {
  /** Returns an empty list if the cached homes belong to another user. */
  async get(): Promise<Family[]> {
    const kept = await storage.multiGet([LIST, USER])
    return session.userId && sameId(kept[USER] as string, session.userId) ? readRows<Family>(kept[LIST]) : []
  },
  async save(families: readonly Family[]): Promise<void> {
    const {userId} = session
    // Delete the owner first: if a later step fails, the list counts as nobody's instead of as the wrong user's.
    await storage.delete(USER)
    await storage.save(LIST, families)
    await storage.save(USER, userId)
  },
}
