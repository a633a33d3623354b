import {useReducer, useState} from 'react'
import {useLeaveGuard} from '../../common/useLeaveGuard'
import {handBackScope} from '../../core/handBack'
import {leave} from '../../core/leave'
import type {SceneNavigation} from '../../core/openScreen'
import type {SceneInfo} from '../../core/types'
import {useOpenRows} from '../rows/useOpenRows'
import {hasUnsaved, scopeReducer} from './scopeDraft'
import {useScopeAnswers} from './useScopeAnswers'
import {useScopeScreens} from './useScopeScreens'

export type Scope = Pick<SceneInfo, 'statusMatchType' | 'statusConditionList'>

/** A validity scope while it is edited: the draft, what lies over the page, and the ways out. */
export function useScope(navigation: SceneNavigation, given: Scope) {
  const [draft, dispatch] = useReducer(scopeReducer, {...given, edited: false})
  const [sheet, setSheet] = useState<'matchType' | 'menu'>()
  const {statusMatchType, statusConditionList} = draft
  const rows = useOpenRows<'statusConditionList'>(dispatch)
  const screens = useScopeScreens(navigation, statusConditionList, rows)
  useScopeAnswers(rows)

  const closeSheet = () => setSheet(undefined)
  const {back, dialog} = useLeaveGuard({
    edited: hasUnsaved(draft),
    leave: () => leave(navigation),
    closeSheet() {
      closeSheet()
      return sheet !== undefined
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
