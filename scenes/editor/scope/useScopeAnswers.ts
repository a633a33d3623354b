import {weatherItem} from '../../common/device/weatherItem'
import type {WeatherData} from '../../core/messages'
import type {ConditionItem} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import type {OpenRows} from '../rows/useOpenRows'

/** Receives the conditions that other screens return for the validity scope. */
export function useScopeAnswers(rows: OpenRows<'statusConditionList'>): void {
  function take(item: ConditionItem) {
    const row = rows.rowOf('statusConditionList', item)
    if (row) rows.answer('statusConditionList', row, item)
  }
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) => take(conditionInfo),
    // Other containers may send the weather fields directly, without `weatherData`.
    selectWeatherScopeScope: message => take(weatherItem(message.weatherData ?? (message as unknown as WeatherData))),
  })
}
