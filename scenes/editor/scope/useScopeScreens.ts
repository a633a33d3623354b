import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openTarget} from '@app/runtime/screen/openTarget'
import type {Routes, SceneNavigation, SceneTarget} from '../../core/routes'
import {storage} from '../../core/storage'
import type {ConditionItem} from '../../core/types'
import type {OpenRows} from '../rows/useOpenRows'
import {type ItemKind, isPlace} from '../sheets/itemKind'
import {statusDestination} from './statusDestination'

/** Returns functions that open the screens for adding and editing status conditions. */
export function useScopeScreens(
  navigation: SceneNavigation,
  list: readonly ConditionItem[],
  rows: OpenRows<'statusConditionList'>,
) {
  async function open(target: SceneTarget, item?: ConditionItem) {
    try {
      await rows.begin('statusConditionList', list, item)
      if (target.route.startsWith('Weather')) await storage.save('conditionType', 'status')
      openTarget<Routes>(navigation, target)
    } catch (failure) {
      reportError(failure)
      Toast.info(t('loaded_failure_and_retry'))
    }
  }
  return {
    openCondition(item: ConditionItem) {
      const destination = statusDestination(item)
      if (destination) void open(destination, item)
    },
    openKind(kind: ItemKind) {
      if (!isPlace(kind)) void open(kind)
    },
  }
}
