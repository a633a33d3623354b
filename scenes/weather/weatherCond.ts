import {parseHostPayload} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherParams} from '../core/routes'
import type {Range} from '../core/types'
import {SunEvent} from './sunOffsets'
import {emptyPlace, getLimits, type WeatherDraft, type WeatherPlace} from './weatherDraft'
import {getWeatherScale, type WeatherRule, WeatherSmartType, weatherKinds} from './weatherKinds'

const createWeatherDraft = ({type = 1, smartType = WeatherSmartType.Temperature}: WeatherParams): WeatherDraft => ({
  type,
  smartType,
  standard: 1,
  place: emptyPlace,
  rule: type === 2 ? undefined : 'lt',
})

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
  const [low, high] = getLimits(draft) ?? []
  return {
    temperatureType: standard,
    currentValue: rule === 'in' ? '' : rule === 'gt' ? low : high,
    minValue: rule === 'in' ? low : '',
    maxValue: rule === 'in' ? high : '',
    rule,
    smartType,
  }
}

type StoredCond = Partial<Record<'currentValue' | 'minValue' | 'maxValue' | 'smartValue' | 'offset', number | string>> &
  Partial<Pick<WeatherPlace, 'address' | 'latitude' | 'longitude'>> & {
    smartType?: number | string
    temperatureType?: number | string
    rule?: WeatherRule
  }

/** Returns the draft for an existing condition, or for a new one if there is none or it can't be parsed. */
export function parseWeatherDraft(params: WeatherParams): WeatherDraft {
  const stored: StoredCond = parseHostPayload(params.cond)
  const smartType = Number(stored.smartType) as WeatherSmartType
  if (!weatherKinds[smartType]) return createWeatherDraft(params)
  const {address = '', latitude = '', longitude = ''} = stored
  const draft: WeatherDraft = {
    type: params.type ?? 1,
    smartType,
    standard: Number(stored.temperatureType) === 2 ? 2 : 1,
    place: {...emptyPlace, address: isMainland() ? address : decodeAddress(address), latitude, longitude},
  }
  if (smartType === WeatherSmartType.Weather) return {...draft, smartValue: Number(stored.smartValue)}
  if (smartType === WeatherSmartType.Sun) {
    const smartValue = Number(stored.smartValue) === SunEvent.Sunrise ? SunEvent.Sunrise : SunEvent.Sunset
    return {...draft, smartValue, offset: Number(stored.offset)}
  }
  return {...draft, rule: stored.rule, limits: parseLimits(stored, getWeatherScale(draft)?.range)}
}

function parseLimits({rule, currentValue, minValue, maxValue}: StoredCond, [low, high]: Range = [0, 0]): Range {
  if (rule === 'gt') return [Number(currentValue), high]
  return rule === 'lt' ? [low, Number(currentValue)] : [Number(minValue), Number(maxValue)]
}

function decodeAddress(address: string): string {
  try {
    return decodeURIComponent(address)
  } catch {
    // The address contains a bare percent sign, so it was stored unencoded.
    return address
  }
}
