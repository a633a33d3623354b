import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import type {SceneNavigation} from '../../core/openScreen'
import {storage} from '../../core/storage'
import type {ConditionItem} from '../../core/types'
import type {OpenRows} from '../rows/useOpenRows'
import {statusDestination} from './statusDestination'

/** Opens the screens that make and change status conditions. */
export function useScopeScreens(
  navigation: SceneNavigation,
  list: readonly ConditionItem[],
  rows: OpenRows<'statusConditionList'>,
) {
  async function open(route: string, params: object, item?: ConditionItem) {
    try {
      await rows.begin('statusConditionList', list, item)
      if (route.startsWith('Weather')) await storage.save('conditionType', 'status')
      navigation.push(route, params)
    } catch (failure) {
      reportError(failure)
      Toast.info(t('loaded_failure_and_retry'))
    }
  }
  return {
    openCondition(item: ConditionItem) {
      const destination = statusDestination(item)
      if (destination) void open(destination.route, destination.params, item)
    },
    openKind: (route: string, params?: object) => void open(route, params ?? {}),
  }
}
