import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import type {WeatherData} from '../../core/messages'
import type {ConditionItem} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import type {EditedRows} from '../rows/useEditedRows'

/** Applies the status conditions returned by other screens to the draft. */
export function useScopeResults(rows: EditedRows<'statusConditionList'>): void {
  function applyResult(item: ConditionItem) {
    const row = rows.getResultRow('statusConditionList', item)
    if (row) rows.answer('statusConditionList', row, item)
  }
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) => applyResult(conditionInfo),
    // Other containers may send the weather fields in the message itself instead of `weatherData`.
    selectWeatherScopeScope: message =>
      applyResult(toWeatherCondition(message.weatherData ?? (message as unknown as WeatherData))),
  })
}
