import type {StoreApi} from 'zustand'
import {reportError} from '../errors/reportError'
import {toRecord} from '../parse/toRecord'
import {plainStorage} from '../storage/plainStorage'
import {withTimeout} from '../utils/timing'

/** Marks a stored entry as complete, in the format that entries on users' phones already have. */
const PERSIST_MARK = {_persist: JSON.stringify({version: 2, rehydrated: true})}

export interface PersistOptions<Name> {
  /** Key of the entry in the storage that all plug-ins share. */
  entry: string
  models: readonly Name[]
}

/** Restores the persisted state of these models into a store, then saves each later change. */
export async function persistModels<S extends object>(
  store: StoreApi<S>,
  {entry, models}: PersistOptions<keyof S>,
): Promise<void> {
  let texts: {[Name in keyof S]?: unknown}
  try {
    // If the stored entry can't be read, use the defaults. On Android, reading an entry over 2 MB fails every time.
    const storedEntry = plainStorage.getItem(entry).catch(reportError)
    texts = toRecord(await withTimeout(5000, storedEntry, 'Loading persisted models')) ?? {}
  } catch (failure) {
    // After a timeout the stored entry may still be intact, so don't start saving, which would overwrite it.
    return reportError(failure)
  }
  const initialState = store.getState()
  store.setState(
    Object.fromEntries(models.map(name => [name, {...initialState[name], ...parseModel(texts[name])}])) as Partial<S>,
  )

  let savedState = store.getState()
  const changed = () => models.filter(name => store.getState()[name] !== savedState[name])
  let isWaiting = false
  store.subscribe(() => {
    if (isWaiting || !changed().length) return
    isWaiting = true
    // Batch simultaneous changes into one write.
    setTimeout(() => {
      isWaiting = false
      for (const name of changed()) texts[name] = JSON.stringify(store.getState()[name])
      savedState = store.getState()
      // Don't wait for the previous write to finish, as the JavaScript context may be gone by then.
      plainStorage.setItem(entry, JSON.stringify({...texts, ...PERSIST_MARK})).catch(reportError)
    })
  })
}

/**
 * Parses a stored model, dropping null fields so that their defaults apply. Lists from the server may have been stored
 * as null.
 */
function parseModel(text: unknown): object {
  try {
    return Object.fromEntries(Object.entries(JSON.parse(String(text))).filter(([, value]) => value !== null))
  } catch {
    return {}
  }
}
