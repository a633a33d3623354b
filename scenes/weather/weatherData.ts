import {t} from '@app/runtime/i18n/t'
import type {WeatherData} from '../core/messages'
import {getRemoteSourceUri} from '../core/pictures'
import {type SunEvent, sunEventName, sunOffsetLabel} from './sunOffsets'
import {writeCond} from './weatherCond'
import {limitsOf, type WeatherDraft} from './weatherDraft'
import {scaleOf, WeatherSmartType, weatherKinds, weatherNameKeys} from './weatherKinds'

/** Converts the draft to the data for the screen that requested the condition. */
export const weatherData = (draft: WeatherDraft, familyId: string, isRTL: boolean): WeatherData => ({
  type: draft.type,
  familyId,
  showtitle: titleOf(draft),
  showcontent: contentOf(draft, isRTL),
  cond: writeCond(draft),
  icon: getRemoteSourceUri(weatherKinds[draft.smartType].icon),
})

const titleOf = ({smartType, smartValue}: WeatherDraft): string =>
  smartType === WeatherSmartType.Sun ? sunEventName(smartValue as SunEvent) : t(weatherKinds[smartType].nameKey)

/** Formats the condition for display, such as "<25°C", "20％-80％", "Rain" or "30 minutes before". */
function contentOf(draft: WeatherDraft, isRTL: boolean): string {
  const {smartType, smartValue = 0, offset, rule} = draft
  if (smartType === WeatherSmartType.Weather) return t(weatherNameKeys[smartValue] ?? '')
  if (smartType === WeatherSmartType.Sun) return sunOffsetLabel(smartValue as SunEvent, offset)
  const [low, high] = limitsOf(draft) ?? []
  // Stored conditions use the full-width percent sign.
  const unit = scaleOf(draft, isRTL)?.unit.replace('%', '％')
  if (rule === 'in') return `${low}${unit}-${high}${unit}`
  return rule === 'gt' ? `>${low}${unit}` : `<${high}${unit}`
}
