import {useReducer, useState} from 'react'
import {handBackValidityScope} from '../../core/handBack'
import type {SceneNavigation} from '../../core/routes'
import {useEditModeGuard} from '../rows/useEditModeGuard'
import {type ScopeDraft, scopeDraftReducer} from './scopeDraft'
import {useScopeScreens} from './useScopeScreens'

type Scope = Pick<ScopeDraft, 'statusMatchType' | 'lists'>

/** Manages the draft of an automation's status conditions, the open sheet, and leaving the screen. */
export function useScope(navigation: SceneNavigation, initialScope: Scope) {
  const [draft, dispatch] = useReducer(scopeDraftReducer, {...initialScope, edited: false})
  const [sheet, setSheet] = useState<'matchType' | 'menu'>()
  const {statusMatchType, lists} = draft
  const screens = useScopeScreens({conditions: lists.statusConditionList, dispatch, navigation})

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
    confirm: () => void handBackValidityScope(navigation, {statusMatchType, ...lists}),
  }
}
