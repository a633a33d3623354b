import {isMainland} from '@app/runtime/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {type Dispatch, useEffect, useEffectEvent, useState} from 'react'
import {readApp} from '../../core/appModel'
import {currentFamily} from '../../core/currentFamily'
import {readScene} from '../../core/readScene'
import {getSmartSceneDetail} from '../../core/services/sceneServices'
import type {Draft, DraftAction} from './draft'
import {withKeys} from './openDraft'

/** The mainland edition's lists leave out part of a manual scene: asks for it when the editor opens. */
export function useSceneDetail(draft: Draft, dispatch: Dispatch<DraftAction>): {isLoading: boolean} {
  const {id, smartType, homeType} = draft
  const [isLoading, setLoading] = useState(isMainland() && smartType === 'scene' && id !== undefined)

  const load = useEffectEvent(async () => {
    if (!isLoading || id === undefined) return
    try {
      const reply = await getSmartSceneDetail({id, homeType, familyId: currentFamily(readApp()).familyId})
      const {actionList, name, picture, showHomepage, homeType: group} = readScene(reply)
      if (reply)
        dispatch({
          type: 'loaded',
          detail: {actionList: withKeys(actionList), name, picture, showHomepage, homeType: group},
        })
    } catch (failure) {
      reportError(failure)
    }
    setLoading(false)
  })
  useEffect(() => void load(), [])

  return {isLoading}
}
