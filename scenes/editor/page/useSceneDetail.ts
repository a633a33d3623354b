import {Toast} from '@app/kits/scene/appKit'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {type Dispatch, useState} from 'react'
import {parseScene} from '../../core/parseScene'
import {readScreenFamily} from '../../core/screenFamily'
import {getSmartSceneDetail} from '../../core/services/sceneServices'
import {toActionRows} from './createSceneDraft'
import type {SceneDraft, SceneDraftAction} from './sceneDraft'

const needsRefetch = ({id, smartType}: SceneDraft) => isMainland() && smartType === 'scene' && id !== undefined

/** Refetches a manual scene when the editor opens. Only the mainland edition does this. */
export function useSceneDetail(draft: SceneDraft, dispatch: Dispatch<SceneDraftAction>): {isLoading: boolean} {
  const [isLoading, setLoading] = useState(() => needsRefetch(draft))

  useOnMount(async () => {
    const {id, homeType} = draft
    if (!isLoading || id === undefined) return
    try {
      const {familyId} = readScreenFamily()
      const response = await getSmartSceneDetail({id, homeType, familyId})
      // Fields missing from the response keep the values that the editor was opened with.
      const scene = parseScene({...draft, ...response})
      dispatch({
        type: 'loaded',
        detail: {
          actionList: toActionRows(scene.actionList),
          name: scene.name,
          picture: scene.picture,
          showHomepage: scene.showHomepage,
          homeType: scene.homeType,
        },
      })
    } catch (failure) {
      reportError(failure)
      Toast.info(t('loaded_failure_and_retry'))
    }
    setLoading(false)
  })

  return {isLoading}
}
