import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {weatherItem} from '../../common/weatherItem'
import {fillSlot} from '../../core/handover'
import type {WeatherData} from '../../core/messages'
import {storage} from '../../core/storage'
import type {ConditionItem, DeviceRecord} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'

/** Takes the conditions that the screens over this one hand back; tells the whole list with each in its place. */
export function useScopeAnswers(onChange: (list: ConditionItem[]) => void): void {
  async function take(read: () => Promise<ConditionItem> | ConditionItem) {
    try {
      onChange(await fillSlot('scope', await read()))
    } catch (failure) {
      reportError(failure)
      Toast.info(t('device_manager_save_failed'))
    }
  }
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) =>
      take(async () => {
        const device = await storage.get<DeviceRecord>('selectedDeviceInfo')
        return {...conditionInfo, icon: device?.icon ?? ''} as ConditionItem
      }),
    // Other containers may send the fields themselves.
    selectWeatherScopeScope: message =>
      take(() => weatherItem(message.weatherData ?? (message as unknown as WeatherData))),
  })
}
