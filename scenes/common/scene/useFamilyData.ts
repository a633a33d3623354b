import {getErrorCode, NO_ACCESS} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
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
  parseData(reply: unknown, familyId: string, from: 'cache' | 'network'): T | Promise<T>
  /** Whether a cached response has nothing to show and is therefore ignored. */
  isEmpty?(value: T): boolean
  /** Toast text shown if a refresh fails while data is on the screen. */
  failedText?: string | undefined
  /** Called when data from the cache or the server is shown. */
  onShown?(from: 'cache' | 'network'): void
  /** Called when the server has responded. If the request fails, `onFailed` is called instead. */
  onLoaded?(): void
  onFailed?(): void
}

export interface FamilyData<T> extends Pick<Load<T>, 'reload' | 'change' | 'verifyChange'> {
  value?: T | undefined
  /** Undefined until the cache has been read. */
  status?: Load<T>['status'] | undefined
  /** Error message if the user has no access to the home. Undefined for network errors. */
  errorMsg?: string | undefined
}

/**
 * Loads a home's data, first from the cache, then from the server. Ignores responses to older requests and for other
 * homes. If a request fails, the displayed data stays, unless the user has lost access to the home.
 */
export function useFamilyData<T>(source: FamilyDataOptions<T>): FamilyData<T> {
  const familyId = useApp(app => source.familyId ?? app.familyId)
  // Reload when the user's role changes, as the response may depend on it.
  const role = useApp(app => (source.familyId === undefined ? app.role : ''))

  const [forbiddenId, setForbiddenId] = useState<string>()

  /** `data` is null if nothing is cached or if there is no home that the user may access. */
  const {data, status, reload, change, verifyChange} = useLoad<T | null>({
    key: `${familyId} ${role}`,
    async load(show, shown) {
      if (!isHomeId(familyId)) return null
      const [answer] = await Promise.allSettled([
        fetchAndCache(source, familyId),
        shown === undefined &&
          loadCached(source, familyId).then(kept => {
            if (show(kept) && kept !== null) source.onShown?.('cache')
          }),
      ])
      if (answer.status === 'rejected') {
        if (isForbidden(answer.reason)) {
          setForbiddenId(familyId)
          show(null)
          await clearFamilyData(familyId).catch(reportError)
        }
        throw answer.reason
      }
      return answer.value
    },
    failedText: source.failedText,
    onLoaded(value) {
      if (value === null) return
      source.onShown?.('network')
      source.onLoaded?.()
    },
    onFailed: source.onFailed,
  })
  return {
    value: data ?? undefined,
    status: data === undefined ? undefined : status,
    errorMsg: forbiddenId === familyId ? t('common_no_authority') : undefined,
    reload,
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
  try {
    const kept = key ? await storage.get(getStorageKey(key, familyId)) : null
    const value = kept ? await parseData(kept, familyId, 'cache') : null
    return value === null || isEmpty?.(value) ? null : value
  } catch (failure) {
    reportError(failure)
    return null
  }
}

async function fetchAndCache<T>({key, requestData, parseData}: FamilyDataOptions<T>, familyId: string): Promise<T> {
  // If there is no data, the server may return nothing at all.
  const reply = (await requestData(familyId)) ?? {}
  const value = await parseData(reply, familyId, 'network')
  if (key) storage.save(getStorageKey(key, familyId), reply).catch(reportError)
  return value
}
