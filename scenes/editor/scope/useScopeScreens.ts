import {reportError} from '@app/runtime/errors/reportError'
import {openSlot} from '../../core/handover'
import type {SceneNavigation} from '../../core/openScreen'
import {storage} from '../../core/storage'
import type {ConditionItem} from '../../core/types'
import {statusDestination} from './statusDestination'

/** Opens the screens that make and change status conditions. */
export function useScopeScreens(navigation: SceneNavigation, list: readonly ConditionItem[]) {
  async function open(index: number, route: string, params: object) {
    try {
      // The answer is put into this list, at this place.
      await openSlot('scope', index, list)
      if (route.startsWith('Weather')) await storage.save('conditionType', 'status')
      navigation.push(route, params)
    } catch (failure) {
      reportError(failure)
    }
  }
  return {
    openCondition(item: ConditionItem) {
      const destination = statusDestination(item)
      if (destination) void open(list.indexOf(item), destination.route, destination.params)
    },
    openKind: (route: string, params?: object) => void open(-1, route, params ?? {}),
  }
}
