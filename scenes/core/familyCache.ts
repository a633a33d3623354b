import {isSameId} from '@app/runtime/parse/isSameId'
import {session} from '@app/runtime/session'
import type {Family} from './appModel'
import {parseRecords} from './parseRecord'
import {storage} from './storage'

const LIST_KEY = 'RN_ZadudidarazUrede_FamilyList'
const OWNER_KEY = `${LIST_KEY}_User`

/** Cache of the user's homes. Other code may read the list, so the owner's ID is stored under a separate key. */
export const familyCache = {
  /** Returns an empty list if the cached homes belong to another user. */
  async get(): Promise<Family[]> {
    const stored = await storage.multiGet([LIST_KEY, OWNER_KEY])
    const isOwnList = Boolean(session.userId) && isSameId(stored[OWNER_KEY] as string, session.userId)
    if (!isOwnList) return []
    return parseRecords<Family>(stored[LIST_KEY])
  },
  async save(families: readonly Family[]): Promise<void> {
    const {userId} = session
    // Delete the owner's ID first. If a later step fails, the list then belongs to nobody instead of the wrong user.
    await storage.delete(OWNER_KEY)
    await storage.save(LIST_KEY, families)
    await storage.save(OWNER_KEY, userId)
  },
}
