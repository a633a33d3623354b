import {reuse} from './reuse'

/** What the user made of the data. It is kept until an answer is sure to hold it. */
export interface Change<T> {
  apply(data: T): T
  /** The server has it. */
  isSaved: boolean
}

export interface LoadState<T> {
  /** Names what is read. */
  key: string
  status: 'loading' | 'ready' | 'failed'
  /** As it was read last. */
  read?: T | undefined
  /** In the order in which the user made them. */
  changes: readonly Change<T>[]
  /** As it is shown: as read, with the changes. */
  data?: T | undefined
}

export type LoadAction<T> = {key: string} & (
  | {type: 'opened'; cached?: T | undefined}
  | {type: 'began' | 'failed'}
  /** More may follow. */
  | {type: 'came'; data: T}
  | {type: 'loaded'; data: T}
  | {type: 'changed' | 'saved' | 'refused'; change: Change<T>}
)

export const openLoad = <T>({key, cached}: {key: string; cached?: T | undefined}): LoadState<T> => ({
  key,
  status: 'loading',
  read: cached,
  changes: [],
  data: cached,
})

export function loadReducer<T>(state: LoadState<T>, action: LoadAction<T>): LoadState<T> {
  if (action.type === 'opened') return openLoad(action)
  // About what was shown before.
  if (action.key !== state.key) return state
  const next = step(state, action)
  return {...next, data: reuse(state.data, changed(next.read, next.changes))}
}

function step<T>(state: LoadState<T>, action: Exclude<LoadAction<T>, {type: 'opened'}>): LoadState<T> {
  const {changes} = state
  switch (action.type) {
    case 'began':
      return {...settled(state), status: 'loading'}
    case 'came':
      return {...state, read: action.data}
    case 'loaded':
      return settled({...state, read: action.data, status: 'ready'})
    case 'failed':
      return settled({...state, status: 'failed'})
    case 'changed':
      return idle({...state, changes: [...changes, action.change]})
    case 'saved':
      return idle({...state, changes: changes.map(one => (one === action.change ? {...one, isSaved: true} : one))})
    case 'refused':
      return idle({...state, changes: changes.filter(one => one !== action.change)})
  }
}

/** The answer to a load that runs may be older than a change, even a saved one. */
const idle = <T>(state: LoadState<T>) => (state.status === 'loading' ? state : settled(state))

/** Makes saved changes a part of what was read, up to the first one that is not. */
function settled<T>(state: LoadState<T>): LoadState<T> {
  const open = state.changes.findIndex(({isSaved}) => !isSaved)
  const count = open < 0 ? state.changes.length : open
  return {...state, read: changed(state.read, state.changes.slice(0, count)), changes: state.changes.slice(count)}
}

const changed = <T>(data: T | undefined, changes: readonly Change<T>[]): T | undefined =>
  data === undefined ? undefined : changes.reduce<T>((now, {apply}) => apply(now), data)
