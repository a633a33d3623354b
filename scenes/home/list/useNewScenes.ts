import {reportError} from '@app/runtime/errors/reportError'
import {reuse} from '@app/runtime/screen/reuse'
import {useEffect, useState} from 'react'
import {newSceneIds} from '../../core/newSceneIds'
import type {Id} from '../../core/types'

/**
 * Tracks scenes that were created from a template while the list is showing and haven't been opened since. Call `look`
 * after each load.
 */
export function useNewScenes() {
  const [newIds, setNewIds] = useState<Id[]>([])
  useEffect(() => {
    newSceneIds.clear().catch(reportError)
  }, [])
  return {
    newIds,
    look() {
      newSceneIds
        .get()
        .then(ids => setNewIds(now => reuse(now, ids)))
        .catch(reportError)
    },
    forget: (id: Id | undefined) => void newSceneIds.remove(id).then(setNewIds).catch(reportError),
  }
}
