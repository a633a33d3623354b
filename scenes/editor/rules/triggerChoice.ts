import {getActionName} from '../../common/device/formatActionSetting'
import {getValidKeys} from '../../common/device/properties'
import {isValidShowType, ShowType} from '../../common/device/showType'
import {getMiddleStep} from '../../common/device/sliderScale'
import type {DevicePickerParams, SceneTarget} from '../../core/routes'
import type {Capability, Properties} from '../../core/types'
import {buildTriggerRangeParams, climateByCode} from './climate'

/** Returns an event's code without the sub-code that may follow it, as in "32000|1". */
export const getEventCode = (key = '') => key.split('|')[0] ?? ''

export const getCapabilityTitle = ({title, showType, key}: Capability): string =>
  title || (isValidShowType(showType) ? '' : getActionName(getEventCode(key)))

/** Whether a row is selected. A key with a sub-code only has to share the event of the first selected key. */
export function isChosenKey(key: string, properties: Properties): boolean {
  const keys = getValidKeys(properties)
  return keys.includes(key) || (keys.length > 0 && key.includes('|') && getEventCode(keys[0]) === getEventCode(key))
}

/** Returns the properties that a condition gets when its row is tapped. */
export function getInitialProperties(key: string, rule: 'in' | ''): Properties {
  const climate = climateByCode[key]
  return {[key]: climate ? JSON.stringify({...climate.start, rule}) : ''}
}

/** Returns the screen where the user sets a trigger's value, or undefined if the trigger needs none. */
export function getValueScreen(
  {key, title, showType, entityType, range, step, unit, multiple}: Capability,
  properties: Properties,
  {deviceInfo, ...request}: DevicePickerParams,
): SceneTarget | undefined {
  const params = {...request, deviceInfo, msgType: key, showType, properties, entityType}
  const withExterior = (more?: object) => ({
    ...params,
    deviceInfo: {...deviceInfo, exterior: [{title, enumeration: key, ...more}]},
  })
  switch (showType) {
    case ShowType.NoValue:
      return undefined
    case ShowType.List:
      return {route: 'SelectEnumeration', params}
    case ShowType.Duration:
      return {route: 'SelectTime', params: withExterior()}
    case ShowType.Comparison: {
      const scale = {range, step, unit, multiple}
      return {
        route: 'SelectTabSlider',
        params: {...withExterior({showType, ...scale}), ...scale, list: [range[0], getMiddleStep(range, step)]},
      }
    }
  }
  const climate = buildTriggerRangeParams(key, properties[key])
  return climate && {route: 'SelectRange', params: {...params, ...climate}}
}
