import {reuseEqualParts} from './reuseEqualParts'

/** An optimistic change by the user, reapplied to fetched data until a response is certain to include it. */
export interface Change<T> {
  apply(data: T): T
  /** Whether the server has saved the change. */
  isSaved: boolean
}

export interface LoadState<T> {
  /** Identifies the data being loaded. */
  key: string
  status: 'loading' | 'ready' | 'failed'
  /** Last known server data, without `changes`. */
  read?: T | undefined
  /** Changes not yet merged into `read`, oldest first. */
  changes: readonly Change<T>[]
  /** Data to display: `read` with `changes` applied. */
  data?: T | undefined
}

export type LoadAction<T> = {key: string} & (
  | {type: 'opened'; cached?: T | undefined}
  | {type: 'began' | 'failed'}
  /** Partial data, such as the first of several pages. */
  | {type: 'partlyLoaded'; data: T}
  | {type: 'loaded'; data: T}
  | {type: 'changed' | 'saved' | 'refused'; change: Change<T>}
)

export const createLoadState = <T>({key, cached}: {key: string; cached?: T | undefined}): LoadState<T> => ({
  key,
  status: 'loading',
  read: cached,
  changes: [],
  data: cached,
})

export function loadReducer<T>(state: LoadState<T>, action: LoadAction<T>): LoadState<T> {
  if (action.type === 'opened') return createLoadState(action)
  // Ignore actions for data that is no longer shown.
  if (action.key !== state.key) return state
  const next = step(state, action)
  return {...next, data: reuseEqualParts(state.data, applyChanges(next.read, next.changes))}
}

function step<T>(state: LoadState<T>, action: Exclude<LoadAction<T>, {type: 'opened'}>): LoadState<T> {
  const {changes} = state
  switch (action.type) {
    case 'began':
      return {...mergeSavedChanges(state), status: 'loading'}
    case 'partlyLoaded':
      return {...state, read: action.data}
    case 'loaded':
      return mergeSavedChanges({...state, read: action.data, status: 'ready'})
    case 'failed':
      return mergeSavedChanges({...state, status: 'failed'})
    case 'changed':
      return mergeSavedChangesIfIdle({...state, changes: [...changes, action.change]})
    case 'saved':
      return mergeSavedChangesIfIdle({
        ...state,
        changes: changes.map(one => (one === action.change ? {...one, isSaved: true} : one)),
      })
    case 'refused':
      return mergeSavedChangesIfIdle({...state, changes: changes.filter(one => one !== action.change)})
  }
}

/** Merges saved changes unless a load is in flight, as its response may predate even a saved change. */
const mergeSavedChangesIfIdle = <T>(state: LoadState<T>) =>
  state.status === 'loading' ? state : mergeSavedChanges(state)

/** Merges saved changes into `read`, stopping at the first unsaved one. */
function mergeSavedChanges<T>(state: LoadState<T>): LoadState<T> {
  const open = state.changes.findIndex(({isSaved}) => !isSaved)
  const count = open < 0 ? state.changes.length : open
  return {...state, read: applyChanges(state.read, state.changes.slice(0, count)), changes: state.changes.slice(count)}
}

const applyChanges = <T>(data: T | undefined, changes: readonly Change<T>[]): T | undefined =>
  data === undefined ? undefined : changes.reduce<T>((now, {apply}) => apply(now), data)
