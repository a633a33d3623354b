import {getErrorCode, NO_ACCESS} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {useState} from 'react'
import {useApp} from '../../core/appModel'
import {isHomeId} from '../../core/screenFamily'
import {storage} from '../../core/storage'

interface FamilyDataOptions<T> {
  /** Defaults to the current home. */
  familyId?: string
  /**
   * Storage key of the cached response, with "FamilyId" as the placeholder for the home's ID. Without a key, the
   * response isn't cached.
   */
  key?: string
  requestData(familyId: string): Promise<unknown>
  /** Parses a response. Throws if it's unusable. */
  parseData(response: unknown, familyId: string, from: 'cache' | 'network'): T | Promise<T>
  /** Whether a cached response has nothing to show and is therefore ignored. */
  isEmpty?(value: T): boolean
  /** Toast text shown if a refresh fails while data is on the screen. */
  failedText?: string | undefined
  /** See `LoadOptions`. */
  delaysFailure?: boolean
  /** Called when data from the cache or the server is shown. */
  onShown?(from: 'cache' | 'network'): void
  /** Called after each request for the data, even if it has failed. */
  onSettled?(): void
  /** Called after `onSettled` if the request succeeded. */
  onLoaded?(): void
}

export interface FamilyData<T> extends Pick<Load<T>, 'reload' | 'refetch' | 'change' | 'verifyChange'> {
  value?: T | undefined
  /** Undefined until the cache has been read. */
  status?: Load<T>['status'] | undefined
  /**
   * Explains a failed load if the user has lost access to the home. Stays set after a later success, so it's meant only
   * for the status `failed`.
   */
  errorMsg?: string | undefined
}

/** Shows data while a load is in flight. Returns false if a newer load has replaced this one. */
type ShowData<T> = (data: T | null) => boolean

/**
 * Loads a home's data, first from the cache, then from the server. Ignores responses to older requests and for other
 * homes. If a request fails, the displayed data stays, unless the user has lost access to the home.
 */
export function useFamilyData<T>(source: FamilyDataOptions<T>): FamilyData<T> {
  const familyId = useApp(app => source.familyId ?? app.familyId)
  // Reload when the user's role changes, as the response may depend on it.
  const role = useApp(app => (source.familyId === undefined ? app.role : ''))

  /** Home that the user has lost access to. */
  const [forbiddenFamilyId, setForbiddenFamilyId] = useState<string>()

  /** `data` is null if nothing is cached or if there is no home that the user may access. */
  const {data, status, reload, refetch, change, verifyChange} = useLoad<T | null>({
    key: `${familyId} ${role}`,
    async load({show, shownData}) {
      if (!isHomeId(familyId)) return null
      const fetching = fetchAndCache(source, familyId)
      const isFirstLoad = shownData === undefined
      // Wait for both, so that the cached data is on the screen before a failure of the request is handled.
      if (isFirstLoad) await Promise.allSettled([fetching, showCached(show)])
      try {
        return await fetching
      } catch (failure) {
        if (isForbidden(failure)) await hideForbiddenData(show)
        throw failure
      }
    },
    failedText: source.failedText,
    delaysFailure: source.delaysFailure,
    onLoaded(value) {
      if (value === null) return
      source.onShown?.('network')
      source.onSettled?.()
      source.onLoaded?.()
    },
    onFailed: source.onSettled,
  })

  async function showCached(show: ShowData<T>) {
    const cachedData = await loadCached(source, familyId)
    const isShown = show(cachedData)
    if (isShown && cachedData !== null) source.onShown?.('cache')
  }
  async function hideForbiddenData(show: ShowData<T>) {
    setForbiddenFamilyId(familyId)
    show(null)
    await clearFamilyData(familyId).catch(reportError)
  }
  return {
    value: data ?? undefined,
    status: data === undefined ? undefined : status,
    errorMsg: forbiddenFamilyId === familyId ? t('common_no_authority') : undefined,
    reload,
    refetch,
    change: (apply, saving) => change(value => (value === null ? null : apply(value)), saving),
    verifyChange: (saving, isIn) => verifyChange(saving, value => value !== null && isIn(value)),
  }
}

/** Whether a request failed because the user has lost access to the home. */
const isForbidden = (failure: unknown) => getErrorCode(failure) === NO_ACCESS

/** Deletes a home's cached data. */
const clearFamilyData = async (familyId: string) => {
  const keys = await storage.getAll()
  await storage.multiDelete(keys.filter(key => key.includes(`_Data_${familyId}_`)))
}

const getStorageKey = (key: string, familyId: string) => key.replace('FamilyId', familyId)

async function loadCached<T>({key, parseData, isEmpty}: FamilyDataOptions<T>, familyId: string): Promise<T | null> {
  // The cache belongs to the home's members, so show nothing of it after they have signed out.
  if (!key || !session.userId) return null
  try {
    const response = await storage.get(getStorageKey(key, familyId))
    if (!response) return null
    const value = await parseData(response, familyId, 'cache')
    return isEmpty?.(value) ? null : value
  } catch (failure) {
    reportError(failure)
    return null
  }
}

async function fetchAndCache<T>({key, requestData, parseData}: FamilyDataOptions<T>, familyId: string): Promise<T> {
  // If there is no data, the server may return nothing at all.
  const response = (await requestData(familyId)) ?? {}
  const value = await parseData(response, familyId, 'network')
  if (key) storage.save(getStorageKey(key, familyId), response).catch(reportError)
  return value
}
