import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import {useReducer, useState} from 'react'
import {handBackValidityScope} from '../../core/handBack'
import type {SceneNavigation} from '../../core/routes'
import type {SceneInfo} from '../../core/types'
import {useEditedRows} from '../rows/useEditedRows'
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

  const isEditMode = draft.editModeState !== undefined
  const closeSheet = () => setSheet(undefined)

  /** Closes the open sheet or edit mode. Returns whether there was one. */
  function closeSheetOrEditMode(): boolean {
    if (sheet !== undefined) {
      closeSheet()
      return true
    }
    if (isEditMode) dispatch({type: 'discard'})
    return isEditMode
  }

  const {back, dialog} = useLeaveGuard({
    // Edit mode also counts as an unsaved change. This disables the swipe back, which would close the whole screen
    // instead of edit mode.
    edited: draft.edited || isEditMode,
    leave: useLeave(),
    closeSheet: closeSheetOrEditMode,
  })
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
