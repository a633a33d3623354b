import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import {useReducer, useState} from 'react'
import {handBackScope} from '../../core/handBack'
import type {SceneNavigation} from '../../core/routes'
import type {SceneInfo} from '../../core/types'
import {useOpenRows} from '../rows/useOpenRows'
import {scopeReducer} from './scopeDraft'
import {useScopeAnswers} from './useScopeAnswers'
import {useScopeScreens} from './useScopeScreens'

export type Scope = Pick<SceneInfo, 'statusMatchType' | 'statusConditionList'>

/** Manages the editing of an automation's validity scope: the draft, the open sheet, and leaving the screen. */
export function useScope(navigation: SceneNavigation, given: Scope) {
  const [draft, dispatch] = useReducer(scopeReducer, {...given, edited: false})
  const [sheet, setSheet] = useState<'matchType' | 'menu'>()
  const {statusMatchType, statusConditionList} = draft
  const rows = useOpenRows<'statusConditionList'>(dispatch)
  const screens = useScopeScreens(navigation, statusConditionList, rows)
  useScopeAnswers(rows)

  const closeSheet = () => setSheet(undefined)
  const {back, dialog} = useLeaveGuard({
    // Edit mode also counts as an unsaved change. This disables the back gesture, which would close the whole screen
    // instead of edit mode.
    edited: draft.edited || draft.rearranged !== undefined,
    leave: useLeave(),
    closeSheet() {
      closeSheet()
      if (sheet === undefined && draft.rearranged) dispatch({type: 'drop'})
      return sheet !== undefined || draft.rearranged !== undefined
    },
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
    confirm: () => void handBackScope(navigation, {statusMatchType, statusConditionList}),
  }
}
