import {sameId} from '@app/runtime/read/sameId'
import {session} from '@app/runtime/session'
import type {Family} from './appModel'
import {readRows} from './readRow'
import {storage} from './storage'

const LIST = 'RN_ZadudidarazUrede_FamilyList'
const USER = `${LIST}_User`

/** The user's families as the phone keeps them. Others read the list, which doesn't say whose it is: that stands beside it. */
export const keptFamilies = {
  /** None when another user's are kept. */
  async get(): Promise<Family[]> {
    const kept = await storage.multiGet([LIST, USER])
    return session.userId && sameId(kept[USER] as string, session.userId) ? readRows<Family>(kept[LIST]) : []
  },
  async save(families: readonly Family[]): Promise<void> {
    const {userId} = session
    // Should one of the steps fail, the list is nobody's.
    await storage.delete(USER)
    await storage.save(LIST, families)
    await storage.save(USER, userId)
  },
}
