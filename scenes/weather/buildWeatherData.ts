import {t} from '@app/runtime/i18n/t'
import {getRemoteSourceUri} from '../core/images'
import type {WeatherData} from '../core/messages'
import {formatSunEvent, formatSunOffset, type SunEvent} from './sunOffsets'
import {encodeWeatherCond} from './weatherCond'
import {getLimits, type WeatherDraft} from './weatherDraft'
import {getWeatherUnit, WeatherSmartType, weatherKinds, weatherNameKeys} from './weatherKinds'

/** Converts the draft to the data for the screen that requested the condition. */
export const buildWeatherData = (draft: WeatherDraft, familyId: string): WeatherData => ({
  type: draft.type,
  familyId,
  showtitle: formatTitle(draft),
  showcontent: formatContent(draft),
  cond: encodeWeatherCond(draft),
  icon: getRemoteSourceUri(weatherKinds[draft.smartType].icon),
})

function formatTitle({smartType, smartValue}: WeatherDraft): string {
  if (smartType === WeatherSmartType.Sun) return formatSunEvent(smartValue as SunEvent)
  return t(weatherKinds[smartType].nameKey)
}

/** Formats the condition for display, such as "<25°C", "20％-80％", "Rain" or "30 minutes before". */
function formatContent(draft: WeatherDraft): string {
  const {smartType, smartValue = 0, offset, rule} = draft
  if (smartType === WeatherSmartType.Weather) return t(weatherNameKeys[smartValue] ?? '')
  if (smartType === WeatherSmartType.Sun) return formatSunOffset(smartValue as SunEvent, offset)
  // A draft can only be confirmed with a rule, and each rule has limits.
  const [low, high] = getLimits(draft) ?? []
  // Use the full-width percent sign, as stored conditions do.
  const unit = getWeatherUnit(draft).replace('%', '％')
  if (rule === 'in') return `${low}${unit}-${high}${unit}`
  if (rule === 'gt') return `>${low}${unit}`
  return `<${high}${unit}`
}
