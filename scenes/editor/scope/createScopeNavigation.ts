import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openTarget} from '@app/runtime/screen/openTarget'
import {saveEditorValues} from '../../core/editorStorage'
import type {Routes, SceneNavigation, SceneTarget} from '../../core/routes'
import type {ConditionItem} from '../../core/types'
import type {EditedRows} from '../rows/useEditedRows'
import {isWeatherScreen, type ScreenKind} from '../sheets/itemKind'
import {getStatusDestination} from './getStatusDestination'

/** Returns functions that open the screens for adding and editing status conditions. */
export function createScopeNavigation(
  navigation: SceneNavigation,
  list: readonly ConditionItem[],
  rows: EditedRows<'statusConditionList'>,
) {
  /** Opens a screen whose result updates `item` or, if `item` is undefined, adds a new condition. */
  async function open(target: SceneTarget, item?: ConditionItem) {
    try {
      await rows.startEditing('statusConditionList', list, item)
      // Tells `useItemResults` that the weather will be a status condition, not a trigger.
      if (isWeatherScreen(target.route)) await saveEditorValues({conditionType: 'status'})
      openTarget<Routes>(navigation, target)
    } catch (failure) {
      reportError(failure)
      Toast.info(t('loaded_failure_and_retry'))
    }
  }
  return {
    openCondition(item: ConditionItem) {
      const destination = getStatusDestination(item)
      if (destination) void open(destination, item)
    },
    /** Opens the screen that creates a condition of the chosen kind. */
    openKind: (kind: ScreenKind) => void open(kind),
  }
}
