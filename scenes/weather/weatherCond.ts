import {parseHostPayload} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherParams} from '../core/routes'
import type {Range} from '../core/types'
import {WeatherUse} from '../core/weatherUse'
import {SunEvent} from './sunOffsets'
import {emptyPlace, getLimits, type WeatherDraft} from './weatherDraft'
import {
  getWeatherScale,
  parseTemperatureStandard,
  TemperatureStandard,
  type WeatherRule,
  WeatherSmartType,
  weatherKinds,
} from './weatherKinds'

/** Condition as it is stored. Numbers may be strings. */
interface StoredCond {
  smartType?: number | string
  temperatureType?: number | string
  rule?: WeatherRule
  /** Limit for the rules `gt` and `lt`. Empty for `in`, which uses the next two fields. */
  currentValue?: number | string
  minValue?: number | string
  maxValue?: number | string
  smartValue?: number | string
  offset?: number | string
  address?: string
  latitude?: number | string
  longitude?: number | string
}

/** Encodes the condition as a JSON string, in the format and field order in which it is stored. */
export function encodeWeatherCond(draft: WeatherDraft): string {
  const {address, latitude, longitude} = draft.place
  return JSON.stringify({
    ...toWeatherFields(draft),
    address: isMainland() ? address : encodeURIComponent(address),
    latitude,
    longitude,
  })
}

function toWeatherFields(draft: WeatherDraft): object {
  const {smartType, smartValue, offset, standard, rule} = draft
  if (smartType === WeatherSmartType.Weather) return {smartType, smartValue}
  if (smartType === WeatherSmartType.Sun) return {smartType, smartValue, offset}
  return {temperatureType: standard, ...toLimitFields(draft), rule, smartType}
}

function toLimitFields(draft: WeatherDraft): object {
  const [low, high] = getLimits(draft) ?? []
  if (draft.rule === 'in') return {currentValue: '', minValue: low, maxValue: high}
  return {currentValue: draft.rule === 'gt' ? low : high, minValue: '', maxValue: ''}
}

/** Reverses `toLimitFields`. A limit that the rule doesn't use is at the end of the scale. */
function parseLimits({rule, currentValue, minValue, maxValue}: StoredCond, [low, high]: Range = [0, 0]): Range {
  if (rule === 'gt') return [Number(currentValue), high]
  if (rule === 'lt') return [low, Number(currentValue)]
  return [Number(minValue), Number(maxValue)]
}

/** Returns the draft for an existing condition, or for a new one if there is none or it can't be parsed. */
export function parseWeatherDraft(params: WeatherParams): WeatherDraft {
  const stored: StoredCond = parseHostPayload(params.cond)
  const smartType = Number(stored.smartType) as WeatherSmartType
  const isValid = weatherKinds[smartType] !== undefined
  if (!isValid) return createWeatherDraft(params)

  const {address = '', latitude = '', longitude = ''} = stored
  const draft: WeatherDraft = {
    type: params.type ?? WeatherUse.Trigger,
    smartType,
    standard: parseTemperatureStandard(stored.temperatureType),
    place: {...emptyPlace, address: isMainland() ? address : decodeAddress(address), latitude, longitude},
  }
  if (smartType === WeatherSmartType.Weather) return {...draft, smartValue: Number(stored.smartValue)}
  if (smartType === WeatherSmartType.Sun) {
    const smartValue = Number(stored.smartValue) === SunEvent.Sunrise ? SunEvent.Sunrise : SunEvent.Sunset
    return {...draft, smartValue, offset: Number(stored.offset)}
  }
  const scale = getWeatherScale(draft)
  return {...draft, rule: stored.rule, limits: parseLimits(stored, scale?.range)}
}

/** Creates a new condition. For a status condition, the user has to choose the rule. */
const createWeatherDraft = ({
  type = WeatherUse.Trigger,
  smartType = WeatherSmartType.Temperature,
}: WeatherParams): WeatherDraft => ({
  type,
  smartType,
  standard: TemperatureStandard.Celsius,
  place: emptyPlace,
  rule: type === WeatherUse.Status ? undefined : 'lt',
})

function decodeAddress(address: string): string {
  try {
    return decodeURIComponent(address)
  } catch {
    // The address contains a bare percent sign, so it was stored unencoded.
    return address
  }
}
