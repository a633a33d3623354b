import {getRange, getStatusRange} from '../../common/device/ranges'
import type {Range} from '../../core/types'
import {parseRangeValue} from './parseRangeValue'

interface Climate {
  type: 'temperature' | 'humidity'
  unit: string
  range: Range
  /** Initial range of a new condition. */
  start: {min: number; max: number}
}

const temperature: Climate = {type: 'temperature', unit: '°C', range: [-10, 55], start: {min: 25, max: 55}}
const humidity: Climate = {type: 'humidity', unit: '%', range: [0, 90], start: {min: 65, max: 90}}

/** Sensor readings whose scale is built into the app, keyed by trigger code and by status code. */
export const climateByCode: Readonly<Record<string, Climate | undefined>> = {
  tempe_current: temperature,
  humidity_current: humidity,
  '16000': temperature,
  '16100': humidity,
}

/**
 * Builds the params for the screen that sets a trigger's range. Returns undefined for readings other than temperature
 * and humidity.
 */
export function buildTriggerRangeParams(key: string, json: unknown) {
  const climate = climateByCode[key]
  if (!climate) return undefined
  const {type, unit, range} = climate
  return {type, unit, range, list: getRange(json, range)}
}

/** Same as `buildTriggerRangeParams`, but for a status condition, which can also be "above" or "below" a value. */
export function buildStatusRangeParams(key: string, json: unknown) {
  const climate = climateByCode[key]
  if (!climate) return undefined
  const {type, unit, range} = climate
  const value = parseRangeValue(json)
  return {type, unit, range, rule: value.rule, list: getStatusRange(value, range)}
}
