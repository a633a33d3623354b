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

const loadList = async (listName: string): Promise<Record<string, unknown>[]> =>
  parseRecords(toRecord(await storage.get(KEY))?.[listName])

/** Replaces the matching entry of a stored list, or appends a new one. */
const saveEntry = (
  listName: string,
  isSame: (entry: Record<string, unknown>) => boolean,
  buildEntry: (old?: object) => object,
) =>
  storage.update(KEY, (stored: unknown) => {
    const record = toRecord(stored) ?? {}
    const entries: object[] = parseRecords(record[listName])
    const index = parseRecords(record[listName]).findIndex(isSame)
    const entry = buildEntry(entries[index])
    return {...record, [listName]: index < 0 ? [...entries, entry] : entries.with(index, entry)}
  })

/** Cache with one entry per promotion, for the user who opened it last. */
export const promotionPageCache = {
  read: async (activitId: Id): Promise<CachedPromotionPage | undefined> =>
    (await loadList('activityStore')).find(entry => entry.activitId === activitId && entry.userId === session.userId) as
      | CachedPromotionPage
      | undefined,
  write: (activitId: Id, data: unknown, activeRemainTime: number): Promise<void> =>
    saveEntry(
      'activityStore',
      entry => entry.activitId === activitId,
      () => ({activitId, userId: session.userId, data, timeStamp: serverNow(), activeRemainTime}),
    ),
}

export const benefitPopupTimes = {
  read: async (key: string): Promise<PopupRecord | undefined> =>
    (await loadList('BenefitsUpgradePopStore')).find(entry => entry.key === key) as PopupRecord | undefined,
  /** Fields that aren't passed keep their values. */
  write: (key: string, popInfo: PopupTimes = {}): Promise<void> =>
    saveEntry(
      'BenefitsUpgradePopStore',
      entry => entry.key === key,
      old => ({
        key,
        popInfo: {...toRecord((old as Partial<PopupRecord>)?.popInfo), ...popInfo},
        updateTime: Date.now(),
      }),
    ),
}
