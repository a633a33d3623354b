import {reportError} from '@app/runtime/errors/reportError'
import {reuseEqualParts} from '@app/runtime/screen/reuseEqualParts'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {newSceneIds} from '../../core/newSceneIds'
import type {Id} from '../../core/types'

/**
 * Tracks scenes that have been created from a template since the list opened, until the user opens them. The list has
 * to refresh the IDs after each load.
 */
export function useNewScenes() {
  const [newIds, setNewIds] = useState<Id[]>([])
  useOnMount(() => {
    newSceneIds.clear().catch(reportError)
  })
  return {
    newIds,
    refreshNewIds() {
      newSceneIds
        .get()
        .then(ids => setNewIds(now => reuseEqualParts(now, ids)))
        .catch(reportError)
    },
    removeNewId: (id: Id | undefined) => void newSceneIds.remove(id).then(setNewIds).catch(reportError),
  }
}
