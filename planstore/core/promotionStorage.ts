import {toRecord} from '@app/runtime/parse/toRecord'
import {serverNow} from '@app/runtime/request/requestTime'
import {session} from '@app/runtime/session'
import {createStorage} from '@app/runtime/storage/createStorage'
import {parseRecords} from './records/fields'
import {buildInfo} from './settings/buildInfo'
import type {Id} from './types'

export interface CachedPromotionPage {
  /** The misspelling is part of the storage format. */
  activitId: Id
  /** User for whom the data was fetched. Other users don't get this entry, because prices differ by country. */
  userId: string
  data: unknown
  /** Time of writing. The entry expires `activeRemainTime` later. Both are in milliseconds. */
  timeStamp: number
  activeRemainTime: number
}

/** How often a popup may open automatically, and when it last did. */
export interface PopupTimes {
  /** "day" or "hour". The server may send others. */
  popIntervalTimeUnit?: string
  popIntervalTime?: number
  /** Time of the last automatic opening, in milliseconds. */
  popTime?: number
}
interface PopupRecord {
  key: string
  popInfo: PopupTimes
  updateTime: number
}

const storage = createStorage('plain')
const KEY = `AddService_${buildInfo.name}_businessUi`

type StoredEntry = Record<string, unknown>

async function loadList<Entry>(listName: string): Promise<Entry[]> {
  const stored = toRecord(await storage.get(KEY))
  return parseRecords(stored?.[listName]) as Entry[]
}

/** Replaces the matching entry of a stored list, or appends a new one. */
const saveEntry = (
  listName: string,
  isSame: (entry: StoredEntry) => boolean,
  buildEntry: (oldEntry?: StoredEntry) => object,
): Promise<void> =>
  storage.update(KEY, stored => {
    const lists = toRecord(stored) ?? {}
    const entries = parseRecords(lists[listName])
    const oldEntry = entries.find(isSame)
    const newEntry = buildEntry(oldEntry)
    const newEntries = entries.map(entry => (entry === oldEntry ? newEntry : entry))
    if (!oldEntry) newEntries.push(newEntry)
    return {...lists, [listName]: newEntries}
  })

/** Cache with one entry per promotion, for the user who opened it last. */
export const promotionPageCache = {
  async read(activitId: Id): Promise<CachedPromotionPage | undefined> {
    const pages = await loadList<CachedPromotionPage>('activityStore')
    return pages.find(page => page.activitId === activitId && page.userId === session.userId)
  },
  write: (activitId: Id, data: unknown, activeRemainTime: number): Promise<void> =>
    saveEntry(
      'activityStore',
      entry => entry.activitId === activitId,
      () => ({activitId, userId: session.userId, data, timeStamp: serverNow(), activeRemainTime}),
    ),
}

export const benefitPopupTimes = {
  async read(key: string): Promise<PopupRecord | undefined> {
    const records = await loadList<PopupRecord>('BenefitsUpgradePopStore')
    return records.find(record => record.key === key)
  },
  /** Fields that aren't passed keep their values. */
  write: (key: string, popInfo: PopupTimes = {}): Promise<void> =>
    saveEntry(
      'BenefitsUpgradePopStore',
      entry => entry.key === key,
      oldEntry => ({
        key,
        popInfo: {...toRecord(oldEntry?.popInfo), ...popInfo},
        updateTime: Date.now(),
      }),
    ),
}
