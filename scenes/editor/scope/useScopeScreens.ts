import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openTarget} from '@app/runtime/screen/openTarget'
import type {Dispatch} from 'react'
import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import {saveEditorValues} from '../../core/editorStorage'
import {getWeatherData} from '../../core/messages'
import type {Routes, SceneNavigation, SceneTarget} from '../../core/routes'
import type {ConditionItem} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import {useEditedRows} from '../rows/useEditedRows'
import {isWeatherScreen, type ScreenKind} from '../sheets/itemKind'
import {getStatusDestination} from './getStatusDestination'
import type {ScopeDraftAction} from './scopeDraft'

interface Scope {
  conditions: readonly ConditionItem[]
  dispatch: Dispatch<ScopeDraftAction>
  navigation: SceneNavigation
}

/** Opens the screens that create and edit status conditions, and handles their results. */
export function useScopeScreens({conditions, dispatch, navigation}: Scope) {
  const rows = useEditedRows<'statusConditionList'>(dispatch)
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) => rows.applyResult('statusConditionList', conditionInfo),
    selectWeatherScopeScope: message =>
      rows.applyResult('statusConditionList', toWeatherCondition(getWeatherData(message))),
  })

  /** Opens a screen whose result updates `item` or, if `item` is undefined, adds a new condition. */
  async function open(target: SceneTarget, item?: ConditionItem) {
    try {
      await rows.startEditing('statusConditionList', conditions, item)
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
