import {toWeatherCondition} from '../../common/device/toWeatherCondition'
import {getWeatherData} from '../../core/messages'
import {useSceneMessages} from '../../core/useSceneMessages'
import type {EditedRows} from '../rows/useEditedRows'

/** Applies the status conditions returned by other screens to the draft. */
export function useScopeResults(rows: EditedRows<'statusConditionList'>): void {
  useSceneMessages({
    selectDeviceStatusScope: ({conditionInfo}) => rows.applyResult('statusConditionList', conditionInfo),
    selectWeatherScopeScope: message =>
      rows.applyResult('statusConditionList', toWeatherCondition(getWeatherData(message))),
  })
}
