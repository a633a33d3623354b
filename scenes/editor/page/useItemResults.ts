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
  const applyCondition = (message: {conditionInfo?: ConditionItem}) =>
    rows.applyResult('conditionList', message.conditionInfo)
  const applyAction = (message: {actionInfo: ActionItem}) => rows.applyResult('actionList', message.actionInfo)

  async function reloadStatusConditions() {
    const stored = await loadEditorValues('statusMatchType', 'statusConditionList')
    const {statusMatchType = 'ANY', statusConditionList} = stored
    if (statusConditionList) dispatch({type: 'changed', fields: {statusMatchType, statusConditionList}})
  }

  async function applyWeather(message: {weatherData: WeatherData}) {
    // Get the key of the opened row before loading, because the user may open another one in the meantime.
    const key = rows.getOpenKey('conditionList')
    const {conditionType} = await loadEditorValues('conditionType')
    // Status conditions are added on their own screen, which stores the list.
    if (conditionType === 'status') return reloadStatusConditions()
    if (key === undefined) return
    const condition = toWeatherCondition(getWeatherData(message))
    rows.applyResult('conditionList', {...condition, renderKey: key})
  }

  async function applyPluginResult(result: DevicePluginResult) {
    // Ignore results that the editor hasn't requested.
    const key = rows.getOpenKey('actionList')
    if (key === undefined || !result.deviceId || !result.show) return
    const editedAction = actionList.find(item => getRowKey(item) === key)
    const isFromOtherDevice = editedAction !== undefined && !isSameId(editedAction.entityId, result.deviceId)
    if (isFromOtherDevice) return

    const {selectedPanelInfo} = await loadEditorValues('selectedPanelInfo')
    const action = buildPluginAction(result, selectedPanelInfo ?? {})
    const isNewAction = rows.applyResult('actionList', {...action, renderKey: key})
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
    // Copied, because a missing period must become `{}`, which doesn't restrict the automation.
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
