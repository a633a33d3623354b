import {useLeave} from '@app/runtime/plugin/useLeave'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {StackActions} from '@react-navigation/native'
import type {SceneNavigation} from '../../core/routes'

/** Leaves the editor after a save. The screens that led to a new automation go with it. */
export function useLeaveSaved(navigation: SceneNavigation): () => void {
  const leave = useLeave()
  const {exit} = useRoot()
  return () => {
    const {routes} = navigation.getState()
    const start = routes.findIndex(({name}) => name === 'ConditionSettings')
    if (start < 0) leave()
    else if (start > 0) navigation.dispatch(StackActions.pop(routes.length - start))
    else exit()
  }
}
