import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openTarget} from '@app/runtime/screen/openTarget'
import type {Dispatch} from 'react'
import {choosePlace} from '../../core/choosePlace'
import {saveEditorValues} from '../../core/editorStorage'
import type {Routes, SceneNavigation} from '../../core/routes'
import type {ActionItem, ConditionItem} from '../../core/types'
import {editInDevicePlugin} from '../device/openDevicePlugin'
import {useEditedRows} from '../rows/useEditedRows'
import {type ItemKind, isWeatherScreen} from '../sheets/itemKind'
import {
  type Destination,
  getActionDestination,
  getAgentActionDestination,
  getConditionDestination,
  getNewItemDestination,
} from './itemDestinations'
import type {ItemListName, SceneDraft, SceneDraftAction} from './sceneDraft'
import {useItemResults} from './useItemResults'

interface Editor {
  draft: SceneDraft
  dispatch: Dispatch<SceneDraftAction>
  navigation: SceneNavigation
  isFromAgent: boolean
}

/** Opens the screens that create and edit conditions and actions, and handles their results. */
export function useItemScreens({draft, dispatch, navigation, isFromAgent}: Editor) {
  const rows = useEditedRows<ItemListName>(dispatch)
  useItemResults({actionList: draft.actionList, rows, dispatch, navigation})

  /** Opens a screen whose result updates `item` or, if `item` is undefined, adds a new one to the list. */
  async function open(list: ItemListName, destination: Destination | undefined, item?: ConditionItem | ActionItem) {
    try {
      const rowKey = await rows.startEditing(list, draft[list], item)
      // Some conditions can't be edited and have no destination.
      if (destination) await openDestination(destination, rowKey)
    } catch (failure) {
      reportError(failure)
      Toast.info(t('loaded_failure_and_retry'))
    }
  }

  async function openDestination(destination: Destination, rowKey: string) {
    if ('place' in destination) {
      await editPlace(destination.place, rowKey)
    } else if ('pluginAction' in destination) {
      await editInDevicePlugin(destination.pluginAction)
    } else {
      // Tells `useItemResults` that the weather will be a trigger, not a status condition.
      if (isWeatherScreen(destination.route)) await saveEditorValues({conditionType: 'trigger'})
      openTarget<Routes>(navigation, destination)
    }
  }

  /** Lets the user choose the place of a geofence condition in the host app. */
  async function editPlace(geofence: {entityType: string}, rowKey: string) {
    const place = await choosePlace(geofence)
    if (!place) return
    // Keep the type if the response has none.
    const chosen = {entityType: geofence.entityType, ...place}
    const {entityType, ...properties} = chosen
    rows.applyResult('conditionList', {entityType, properties, renderKey: rowKey} as ConditionItem)
  }

  return {
    openCondition: (item: ConditionItem) => open('conditionList', getConditionDestination(item, draft.smartType), item),
    openAction: (item: ActionItem) => open('actionList', getActionDestination(item, draft, isFromAgent), item),
    /** Opens the screen that creates a condition of the chosen kind. */
    openConditionKind: (kind: ItemKind) => open('conditionList', getNewItemDestination(kind, draft)),
    openActionKind: (kind: ItemKind) => open('actionList', getNewItemDestination(kind, draft)),
    /** Opens the screen that adds an action to the agent's scene, by default for the device that triggers it. */
    openAgentAction: () => open('actionList', getAgentActionDestination(draft)),
  }
}
