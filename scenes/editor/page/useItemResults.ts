import {reportError} from '@app/runtime/errors/reportError'
import {isSameId} from '@app/runtime/parse/isSameId'
import type {Dispatch} from 'react'
import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import {goBackToEditor} from '../../core/handBack'
import type {DevicePluginResult, WeatherData} from '../../core/messages'
import type {SceneNavigation} from '../../core/routes'
import {storage} from '../../core/storage'
import type {ActionItem, ConditionItem, DeviceRecord, MatchType} from '../../core/types'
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

/** Stored values that the editor reads when a message from another screen arrives. */
interface StoredValues {
  selectedPanelInfo?: DeviceRecord
  conditionType?: 'trigger' | 'status'
  statusMatchType?: MatchType
  statusConditionList?: ConditionItem[]
}

/** Reads stored values. Returns an empty object if that fails, so that the message itself isn't lost. */
const loadStoredValues = (...keys: (keyof StoredValues)[]): Promise<StoredValues> =>
  storage.multiGet(keys).catch(failure => {
    reportError(failure)
    return {}
  })

/** Adds results from the screens that the editor opened, and from devices' own plug-ins, to the draft. */
export function useItemResults({actionList, rows, dispatch, navigation}: Editor): void {
  function applyItem(list: ItemListName, item: ConditionItem | ActionItem | undefined) {
    const row = rows.getResultRow(list, item)
    if (row && item) rows.answer(list, row, item)
  }

  async function reloadScope() {
    const {statusMatchType = 'ANY', statusConditionList} = await loadStoredValues(
      'statusMatchType',
      'statusConditionList',
    )
    if (statusConditionList) dispatch({type: 'changed', fields: {statusMatchType, statusConditionList}})
  }

  async function applyPluginResult({deviceId, productId, show, cmd}: DevicePluginResult) {
    const row = rows.getResultRow('actionList')
    const opened = actionList.find(item => getRowKey(item) === row?.key)
    // Ignore results that the editor hasn't requested.
    if (!row || !deviceId || !show || (opened && !isSameId(opened.entityId, deviceId))) return
    const {name = '', icon = ''} = (await loadStoredValues('selectedPanelInfo')).selectedPanelInfo ?? {}
    const wasNew = row.isNew
    rows.answer('actionList', row, {
      icon,
      productId,
      deviceId,
      entityId: deviceId,
      entityName: name,
      entityType: 'DEVICE',
      properties: {show, command: typeof cmd === 'string' ? cmd : JSON.stringify(cmd)},
      exterior: [{enumeration: 'show', title: show, icon: '', iconIdentifier: 'smart_icon_transfer', sortWeight: 0}],
    })
    if (wasNew) goBackToEditor(navigation)
  }

  const takeCondition = ({conditionInfo}: {conditionInfo?: ConditionItem}) => applyItem('conditionList', conditionInfo)
  const takeAction = ({actionInfo}: {actionInfo: ActionItem}) => applyItem('actionList', actionInfo)

  useSceneMessages({
    selectDeviceCondition: takeCondition,
    selectTimingCondition: takeCondition,
    async setWeather(message) {
      const row = rows.getResultRow('conditionList')
      if ((await loadStoredValues('conditionType')).conditionType === 'status') return reloadScope()
      const weather = message.weatherData ?? (message as unknown as WeatherData)
      if (row) rows.answer('conditionList', row, toWeatherCondition(weather))
    },
    updateValidityScope: reloadScope,
    selectDeviceAction: takeAction,
    selectDNDMode: takeAction,
    selectFamilyMode: takeAction,
    selectAutomation: takeAction,
    selectScene: takeAction,
    selectEffectiveTime: ({effectiveTime}) => dispatch({type: 'changed', fields: {effectiveTime: {...effectiveTime}}}),
    UPDATE_PROPERTIES: applyPluginResult,
  })
  useSceneMessages({smartScenePanel: applyPluginResult}, {event: 'IOT_NOTICE'})
}
