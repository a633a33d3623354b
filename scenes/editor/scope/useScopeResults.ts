import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import {getWeatherData} from '../../core/messages'
import type {ConditionItem} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import type {EditedRows} from '../rows/useEditedRows'

/** Applies the status conditions returned by other screens to the draft. */
export function useScopeResults(rows: EditedRows<'statusConditionList'>): void {
  function applyResult(item: ConditionItem) {
    const key = rows.findRowKey('statusConditionList', item)
    if (key !== undefined) rows.applyResult('statusConditionList', key, item)
  }
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) => applyResult(conditionInfo),
    selectWeatherScopeScope: message => applyResult(toWeatherCondition(getWeatherData(message))),
  })
}
