import {isSameId} from '@app/runtime/parse/isSameId'
import type {Dispatch} from 'react'
import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import {type EditorValues, loadEditorValues} from '../../core/editorStorage'
import {goBackToEditor} from '../../core/handBack'
import {type DevicePluginResult, getWeatherData, type WeatherData} from '../../core/messages'
import type {SceneNavigation} from '../../core/routes'
import type {ActionItem, ConditionItem, DeviceAction} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import {getRowKey} from '../rows/editedRows'
import type {EditedRows} from '../rows/useEditedRows'
import type {ItemListName, SceneDraftAction} from './sceneDraft'

interface Editor {
  actionList: readonly ActionItem[]
  rows: EditedRows<ItemListName>
  dispatch: Dispatch<SceneDraftAction>
  navigation: SceneNavigation
}

/** Adds results from the screens that the editor opened, and from devices' own plug-ins, to the draft. */
export function useItemResults({actionList, rows, dispatch, navigation}: Editor): void {
  function applyItem(list: ItemListName, item: ConditionItem | ActionItem | undefined) {
    if (!item) return
    const row = rows.getResultRow(list, item)
    if (row) rows.answer(list, row, item)
  }
  const applyCondition = (message: {conditionInfo?: ConditionItem}) => applyItem('conditionList', message.conditionInfo)
  const applyAction = (message: {actionInfo: ActionItem}) => applyItem('actionList', message.actionInfo)

  async function reloadStatusConditions() {
    const stored = await loadEditorValues('statusMatchType', 'statusConditionList')
    const {statusMatchType = 'ANY', statusConditionList} = stored
    if (statusConditionList) dispatch({type: 'changed', fields: {statusMatchType, statusConditionList}})
  }

  async function applyWeather(message: {weatherData: WeatherData}) {
    const row = rows.getResultRow('conditionList')
    const {conditionType} = await loadEditorValues('conditionType')
    if (conditionType === 'status') return reloadStatusConditions()
    if (row) rows.answer('conditionList', row, toWeatherCondition(getWeatherData(message)))
  }

  async function applyPluginResult(result: DevicePluginResult) {
    // Ignore results that the editor hasn't requested.
    const row = rows.getResultRow('actionList')
    if (!row || !result.deviceId || !result.show) return
    const editedAction = actionList.find(item => getRowKey(item) === row.key)
    const isFromOtherDevice = editedAction !== undefined && !isSameId(editedAction.entityId, result.deviceId)
    if (isFromOtherDevice) return

    const {selectedPanelInfo} = await loadEditorValues('selectedPanelInfo')
    // Read this first, because `rows.answer` resets it.
    const isNewAction = row.isNew
    rows.answer('actionList', row, buildPluginAction(result, selectedPanelInfo ?? {}))
    if (isNewAction) goBackToEditor(navigation)
  }

  useSceneMessages({
    selectDeviceCondition: applyCondition,
    selectTimingCondition: applyCondition,
    setWeather: applyWeather,
    updateValidityScope: reloadStatusConditions,
    selectDeviceAction: applyAction,
    selectDNDMode: applyAction,
    selectFamilyMode: applyAction,
    selectAutomation: applyAction,
    selectScene: applyAction,
    selectEffectiveTime: ({effectiveTime}) => dispatch({type: 'changed', fields: {effectiveTime: {...effectiveTime}}}),
    UPDATE_PROPERTIES: applyPluginResult,
  })
  useSceneMessages({smartScenePanel: applyPluginResult}, {event: 'IOT_NOTICE'})
}

/** Builds the action that the user configured in a device's own plug-in. */
function buildPluginAction(
  {deviceId, productId, show, cmd}: DevicePluginResult,
  {name = '', icon = ''}: Partial<EditorValues['selectedPanelInfo']>,
): DeviceAction {
  const command = typeof cmd === 'string' ? cmd : JSON.stringify(cmd)
  return {
    icon,
    productId,
    deviceId,
    entityId: deviceId,
    entityName: name,
    entityType: 'DEVICE',
    properties: {show, command},
    exterior: [{enumeration: 'show', title: show, icon: '', iconIdentifier: 'smart_icon_transfer', sortWeight: 0}],
  }
}
