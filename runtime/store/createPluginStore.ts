import {init, type Models, type RematchDispatch, type RematchRootState} from '@rematch/core'
import persistPlugin, {getPersistor} from '@rematch/persist'
import type {Store} from 'redux'
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2'
import {plainStorage} from '../storage/plainStorage'

export interface Persist {
  key: string
  keyPrefix?: string
  /** The models whose state is stored. */
  whitelist: string[]
}

export interface PluginStore<M extends Models<M>> {
  store: Store<RematchRootState<M>>
  dispatch: RematchDispatch<M>
  /** Settles once the stored state is back; a write made before that would be lost. */
  restore(): Promise<void>
}

/** A store of named models, each with `state`, `reducers` and `effects`. Storage is first read by `restore`. */
export function createPluginStore<M extends Models<M>>(
  models: M,
  {key, keyPrefix, whitelist}: Persist,
): PluginStore<M> {
  if (!whitelist.length) {
    const store = init<M>({name: key, models})
    return {store: store as unknown as Store, dispatch: store.dispatch, restore: async () => {}}
  }
  const persist = persistPlugin<unknown, M>(
    // The second level is merged too: a field that is new in this version keeps its default.
    {key, keyPrefix, whitelist, version: 2, storage: plainStorage, stateReconciler: autoMergeLevel2},
    {},
    {manualPersist: true},
  )
  const store = init<M>({name: key, models, plugins: [persist]})
  const persistor = getPersistor()
  let restored: Promise<void> | undefined
  const restore = () => {
    restored ??= new Promise(resolve => {
      const settle = () => persistor.getState().bootstrapped && resolve()
      persistor.subscribe(settle)
      persistor.persist()
    })
    return restored
  }
  return {store: store as unknown as Store, dispatch: store.dispatch, restore}
}
