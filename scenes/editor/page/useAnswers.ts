import {reportError} from '@app/runtime/errors/reportError'
import {sameId} from '@app/runtime/read/sameId'
import type {Dispatch} from 'react'
import {weatherItem} from '../../common/device/weatherItem'
import {backToEditor} from '../../core/handBack'
import type {PanelResult, WeatherData} from '../../core/messages'
import type {SceneNavigation} from '../../core/routes'
import {storage} from '../../core/storage'
import type {ActionItem, ConditionItem, DeviceRecord, MatchType} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import {keyOf} from '../rows/editedRows'
import type {OpenRows} from '../rows/useOpenRows'
import type {DraftAction, ListName} from './draft'

interface Editor {
  actionList: readonly ActionItem[]
  rows: OpenRows<ListName>
  dispatch: Dispatch<DraftAction>
  navigation: SceneNavigation
}

/** Values that other screens store for the editor along with their message. */
interface Kept {
  selectedPanelInfo?: DeviceRecord
  conditionType?: 'trigger' | 'status'
  statusMatchType?: MatchType
  statusConditionList?: ConditionItem[]
}

/** Reads stored values. Returns an empty object if that fails, so that the message itself isn't lost. */
const kept = (...keys: (keyof Kept)[]): Promise<Kept> =>
  storage.multiGet(keys).catch(failure => {
    reportError(failure)
    return {}
  })

/** Adds results from the screens that the editor opened, and from devices' own plug-ins, to the draft. */
export function useAnswers({actionList, rows, dispatch, navigation}: Editor): void {
  function take(list: ListName, item: ConditionItem | ActionItem | undefined) {
    const row = rows.rowOf(list, item)
    if (row && item) rows.answer(list, row, item)
  }

  async function reloadScope() {
    const {statusMatchType = 'ANY', statusConditionList} = await kept('statusMatchType', 'statusConditionList')
    if (statusConditionList) dispatch({type: 'changed', fields: {statusMatchType, statusConditionList}})
  }

  async function takePanelResult({deviceId, productId, show, cmd}: PanelResult) {
    const row = rows.rowOf('actionList')
    const opened = actionList.find(item => keyOf(item) === row?.key)
    // Ignore results for other devices, which devices' own plug-ins also send.
    if (!row || !deviceId || !show || (opened && !sameId(opened.entityId, deviceId))) return
    const {name = '', icon = ''} = (await kept('selectedPanelInfo')).selectedPanelInfo ?? {}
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
    if (wasNew) backToEditor(navigation)
  }

  const takeCondition = ({conditionInfo}: {conditionInfo?: ConditionItem}) => take('conditionList', conditionInfo)
  const takeAction = ({actionInfo}: {actionInfo: ActionItem}) => take('actionList', actionInfo)

  useSceneMessages({
    selectDeviceCondition: takeCondition,
    selectTimingCondition: takeCondition,
    async setWeather(message) {
      const row = rows.rowOf('conditionList')
      if ((await kept('conditionType')).conditionType === 'status') return reloadScope()
      const weather = message.weatherData ?? (message as unknown as WeatherData)
      if (row) rows.answer('conditionList', row, weatherItem(weather))
    },
    updateValidityScope: reloadScope,
    selectDeviceAction: takeAction,
    selectDNDMode: takeAction,
    selectFamilyMode: takeAction,
    selectAutomation: takeAction,
    selectScene: takeAction,
    selectEffectiveTime: ({effectiveTime}) => dispatch({type: 'changed', fields: {effectiveTime: {...effectiveTime}}}),
    UPDATE_PROPERTIES: takePanelResult,
  })
  useSceneMessages({smartScenePanel: takePanelResult}, {event: 'IOT_NOTICE'})
}
