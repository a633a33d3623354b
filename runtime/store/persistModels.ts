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

/** JSON of each stored model. */
type StoredModels<S> = {[Name in keyof S]?: unknown}

/** Restores the persisted state of these models into a store, then saves each later change. */
export async function persistModels<S extends object>(
  store: StoreApi<S>,
  options: PersistOptions<keyof S>,
): Promise<void> {
  let storedModels: StoredModels<S>
  try {
    // If the stored entry can't be read, use the defaults. On Android, reading an entry over 2 MB fails every time.
    const storedEntry = plainStorage.getItem(options.entry).catch(reportError)
    storedModels = toRecord(await withTimeout(5000, storedEntry, 'Loading persisted models')) ?? {}
  } catch (failure) {
    // After a timeout the stored entry may still be intact, so don't start saving, which would overwrite it.
    return reportError(failure)
  }
  restoreModels(store, options.models, storedModels)
  saveChanges(store, options, storedModels)
}

function restoreModels<S extends object>(
  store: StoreApi<S>,
  models: readonly (keyof S)[],
  storedModels: StoredModels<S>,
): void {
  const initialState = store.getState()
  const restoredModels = models.map(name => [name, {...initialState[name], ...parseModel(storedModels[name])}])
  store.setState(Object.fromEntries(restoredModels) as Partial<S>)
}

/**
 * Parses a stored model, dropping null fields so that their defaults apply. Lists from the server may have been stored
 * as null.
 */
function parseModel(text: unknown): object {
  try {
    const model = JSON.parse(String(text))
    const fields = Object.entries(model).filter(([, value]) => value !== null)
    return Object.fromEntries(fields)
  } catch {
    return {}
  }
}

function saveChanges<S extends object>(
  store: StoreApi<S>,
  {entry, models}: PersistOptions<keyof S>,
  storedModels: StoredModels<S>,
): void {
  let savedState = store.getState()
  const getChangedModels = () => models.filter(name => store.getState()[name] !== savedState[name])
  let isWaiting = false

  function save() {
    isWaiting = false
    for (const name of getChangedModels()) storedModels[name] = JSON.stringify(store.getState()[name])
    savedState = store.getState()
    // Don't wait for the previous write to finish, as the JavaScript context may be gone by then.
    plainStorage.setItem(entry, JSON.stringify({...storedModels, ...PERSIST_MARK})).catch(reportError)
  }

  store.subscribe(() => {
    if (isWaiting || getChangedModels().length === 0) return
    isWaiting = true
    // Batch simultaneous changes into one write.
    setTimeout(save)
  })
}
