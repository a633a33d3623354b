import {useReducer, useState} from 'react'
import {handBackValidityScope} from '../../core/handBack'
import type {SceneNavigation} from '../../core/routes'
import type {SceneInfo} from '../../core/types'
import {useEditedRows} from '../rows/useEditedRows'
import {useEditModeGuard} from '../rows/useEditModeGuard'
import {createScopeNavigation} from './createScopeNavigation'
import {scopeDraftReducer} from './scopeDraft'
import {useScopeResults} from './useScopeResults'

export type Scope = Pick<SceneInfo, 'statusMatchType' | 'statusConditionList'>

/** Manages the draft of an automation's status conditions, the open sheet, and leaving the screen. */
export function useScope(navigation: SceneNavigation, initialScope: Scope) {
  const [draft, dispatch] = useReducer(scopeDraftReducer, {...initialScope, edited: false})
  const [sheet, setSheet] = useState<'matchType' | 'menu'>()
  const {statusMatchType, statusConditionList} = draft
  const rows = useEditedRows<'statusConditionList'>(dispatch)
  const screens = createScopeNavigation(navigation, statusConditionList, rows)
  useScopeResults(rows)

  /** Closes the open sheet. Returns whether there was one. */
  function closeSheet(): boolean {
    setSheet(undefined)
    return sheet !== undefined
  }
  const {back, dialog} = useEditModeGuard({draft, dispatch, closeSheet})
  return {
    draft,
    dispatch,
    sheet,
    openSheet: setSheet,
    closeSheet,
    ...screens,
    back,
    dialog,
    confirm: () => void handBackValidityScope(navigation, {statusMatchType, statusConditionList}),
  }
}
