import {reportError} from '@app/runtime/errors/reportError'
import {StackActions} from '@react-navigation/native'
import {exitApp} from '../../core/bridge'
import {leave} from '../../core/leave'
import type {SceneNavigation} from '../../core/openScreen'

/** Leaves the editor after a save. The screens that led to a new automation go with it. */
export function leaveSaved(navigation: SceneNavigation): void {
  const {routes} = navigation.getState()
  const start = routes.findIndex(({name}) => name === 'ConditionSettings')
  if (start < 0) leave(navigation)
  else if (start > 0) navigation.dispatch(StackActions.pop(routes.length - start))
  else exitApp().catch(reportError)
}
