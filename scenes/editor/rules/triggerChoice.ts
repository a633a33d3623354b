import {translateCode} from '../../common/device/formatActionSetting'
import {getValidKeys} from '../../common/device/properties'
import {isValidShowType, ShowType} from '../../common/device/showType'
import {getMiddleStep} from '../../common/device/sliderScale'
import type {DevicePickerParams, SceneTarget} from '../../core/routes'
import type {Capability, Properties, Range} from '../../core/types'
import {buildTriggerRangeParams, climateByCode} from './climate'

/** Returns an event's code without the sub-code that may follow it, as in "32000|1". */
export const getEventCode = (key = '') => key.split('|')[0] ?? ''

export function getCapabilityTitle({title, showType, key}: Capability): string {
  const isDescribedByDevice = isValidShowType(showType)
  if (title || isDescribedByDevice) return title
  return translateCode(getEventCode(key))
}

/**
 * Whether a row is selected. A row with a sub-code, such as "32000|1", is also selected if the first selected key belongs
 * to the same event, such as "32000" or "32000|2".
 */
export function isChosenKey(key: string, properties: Properties): boolean {
  const selectedKeys = getValidKeys(properties)
  if (selectedKeys.includes(key)) return true
  const hasSubCode = key.includes('|')
  const [firstSelectedKey] = selectedKeys
  if (!hasSubCode || firstSelectedKey === undefined) return false
  return getEventCode(firstSelectedKey) === getEventCode(key)
}

/**
 * Returns the properties that a condition gets when its row is tapped. `rule` is only for temperature and humidity: "in"
 * for a trigger, which always has a range, and empty for a status condition, whose comparison the user has yet to
 * choose.
 */
export function getInitialProperties(key: string, {rule}: {rule: 'in' | ''}): Properties {
  const climate = climateByCode[key]
  return {[key]: climate ? JSON.stringify({...climate.start, rule}) : ''}
}

/** Returns the screen where the user sets a trigger's value, or undefined if the trigger needs none. */
export function getValueScreen(
  {key, title, showType, entityType, range, step, unit, multiple}: Capability,
  properties: Properties,
  request: DevicePickerParams,
): SceneTarget | undefined {
  const {deviceInfo} = request
  const params = {...request, msgType: key, showType, properties, entityType}
  switch (showType) {
    case ShowType.NoValue:
      return undefined
    case ShowType.List:
      return {route: 'SelectEnumeration', params}
    case ShowType.Duration: {
      const exterior = [{title, enumeration: key}]
      return {route: 'SelectTime', params: {...params, deviceInfo: {...deviceInfo, exterior}}}
    }
    case ShowType.Comparison: {
      const exterior = [{title, enumeration: key, showType, range, step, unit, multiple}]
      const list: Range = [range[0], getMiddleStep(range, step)]
      return {
        route: 'SelectTabSlider',
        params: {...params, deviceInfo: {...deviceInfo, exterior}, range, step, unit, multiple, list},
      }
    }
    default: {
      // Temperature and humidity have a screen of their own. All other triggers need no value.
      const climate = buildTriggerRangeParams(key, properties[key])
      return climate && {route: 'SelectRange', params: {...params, ...climate}}
    }
  }
}
