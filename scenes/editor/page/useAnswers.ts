import {reportError} from '@app/runtime/errors/reportError'
import type {Dispatch} from 'react'
import {weatherItem} from '../../common/weatherItem'
import {backToEditor} from '../../core/handBack'
import type {PanelResult, SceneMessage, WeatherData} from '../../core/messages'
import type {SceneNavigation} from '../../core/openScreen'
import {sameId} from '../../core/sameId'
import {storage} from '../../core/storage'
import type {ActionItem, ConditionItem, DeviceAction, DeviceRecord, MatchType} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import {keyOf} from '../rows/editedRows'
import type {DraftAction, ListName} from './draft'
import type {OpenRows} from './useOpenRows'

interface Editor {
  actionList: readonly ActionItem[]
  rows: OpenRows
  dispatch: Dispatch<DraftAction>
  navigation: SceneNavigation
}

/** What the other screens leave for the editor beside their message. */
interface Kept {
  selectedDeviceInfo?: DeviceRecord
  deviceExterior?: DeviceAction['exterior']
  channelExterior?: DeviceAction['channelExterior']
  selectedPanelInfo?: DeviceRecord
  conditionType?: 'trigger' | 'status'
  statusMatchType?: MatchType
  statusConditionList?: ConditionItem[]
}

/** Unreadable storage must not cost the user an answer. */
const kept = (...keys: (keyof Kept)[]): Promise<Kept> =>
  storage.multiGet(keys).catch(failure => {
    reportError(failure)
    return {}
  })

/** Takes what the screens that the editor opened, and the devices' own plug-ins, hand back. */
export function useAnswers({actionList, rows, dispatch, navigation}: Editor): void {
  async function take(list: ListName, item: ConditionItem | ActionItem | undefined, more?: () => Promise<object>) {
    // It is looked up at once: by the time that the rest is read, another row may be open.
    const row = rows.openRow(list)
    if (row && item) rows.answer(list, row, {...item, ...(await more?.())} as typeof item)
  }

  async function reloadScope() {
    const {statusMatchType = 'ANY', statusConditionList} = await kept('statusMatchType', 'statusConditionList')
    if (statusConditionList) dispatch({type: 'changed', fields: {statusMatchType, statusConditionList}})
  }

  async function takePanelResult({deviceId, productId, show, cmd}: PanelResult) {
    const row = rows.openRow('actionList')
    const opened = actionList.find(item => keyOf(item) === row?.key)
    // Panels also tell of devices that nobody asked about.
    if (!row || !deviceId || (opened && !sameId(opened.entityId, deviceId))) return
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

  const takeAction = ({actionInfo}: Extract<SceneMessage, {actionInfo: ActionItem}>) => take('actionList', actionInfo)

  useSceneMessages({
    selectDeviceCondition: ({conditionInfo}) =>
      take('conditionList', conditionInfo, async () => ({
        icon: (await kept('selectedDeviceInfo')).selectedDeviceInfo?.icon ?? '',
      })),
    selectTimingCondition: ({conditionInfo}) => take('conditionList', conditionInfo),
    async setWeather(message) {
      const row = rows.openRow('conditionList')
      if ((await kept('conditionType')).conditionType === 'status') return reloadScope()
      const weather = message.weatherData ?? (message as unknown as WeatherData)
      if (row) rows.answer('conditionList', row, weatherItem(weather))
    },
    updateValidityScope: reloadScope,
    selectDeviceAction: ({actionInfo}) =>
      take('actionList', actionInfo, async () => {
        const found = await kept('selectedDeviceInfo', 'deviceExterior', 'channelExterior')
        return {
          icon: found.selectedDeviceInfo?.icon ?? '',
          exterior: found.deviceExterior ?? [],
          channelExterior: found.channelExterior ?? [],
        }
      }),
    selectDNDMode: takeAction,
    selectFamilyMode: takeAction,
    selectAutomation: takeAction,
    selectScene: takeAction,
    selectEffectiveTime: ({effectiveTime}) => dispatch({type: 'changed', fields: {effectiveTime: {...effectiveTime}}}),
    UPDATE_PROPERTIES: takePanelResult,
  })
  useSceneMessages({smartScenePanel: takePanelResult}, {event: 'IOT_NOTICE'})
}
