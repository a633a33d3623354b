import {getRange, getStatusRange} from '../../common/device/ranges'
import type {Range} from '../../core/types'
import {readValue} from './readValue'

interface Climate {
  type: 'temperature' | 'humidity'
  unit: string
  range: Range
  /** What a new condition starts with. */
  start: {min: number; max: number}
}

const temperature: Climate = {type: 'temperature', unit: '°C', range: [-10, 55], start: {min: 25, max: 55}}
const humidity: Climate = {type: 'humidity', unit: '%', range: [0, 90], start: {min: 65, max: 90}}

/** Readings whose scale the app knows itself, by the codes of triggers and of states. */
export const climateOf: Readonly<Record<string, Climate | undefined>> = {
  tempe_current: temperature,
  humidity_current: humidity,
  '16000': temperature,
  '16100': humidity,
}

/** What the screen is told on which a trigger's range is set; nothing for other readings. */
export function triggerRange(key: string, json: unknown) {
  const climate = climateOf[key]
  if (!climate) return undefined
  const {type, unit, range} = climate
  return {type, unit, range, list: getRange(json, range)}
}

/** The same for a state, which can also be above or below a value. */
export function statusRange(key: string, json: unknown) {
  const climate = climateOf[key]
  if (!climate) return undefined
  const {type, unit, range} = climate
  const value = readValue(json)
  return {type, unit, range, rule: value.rule, list: getStatusRange(value, range)}
}
