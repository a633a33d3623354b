import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {reuse} from '../../common/reuse'
import {newSceneIds} from '../../core/newSceneIds'
import type {Id} from '../../core/types'

/** Scenes that were built from a template while the list is shown, and not opened since. Looks anew after each load. */
export function useNewScenes(load: number | undefined) {
  const [newIds, setNewIds] = useState<Id[]>([])
  useEffect(() => {
    newSceneIds.clear().catch(reportError)
  }, [])
  useEffect(() => {
    if (load)
      newSceneIds
        .get()
        .then(ids => setNewIds(now => reuse(now, ids)))
        .catch(reportError)
  }, [load])
  return {newIds, forget: (id: Id | undefined) => void newSceneIds.remove(id).then(setNewIds).catch(reportError)}
}
