import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageByFileName} from '../images/getImage'
import {getStoreColors} from '../settings/colors'
import {type GradeFields, gradePalettes} from './gradePalettes'

export type GradePalette = GradeFields<string, RemoteImageSource>

/** Returns the colors and images of a grade, or those of Basic if it has none. */
export function WithTheme(level = ''): GradePalette {
  const grade = level.toLowerCase()
  const {cardImage, strategyDetailBg, markerIcon, strategyCardDeviceIcon, ...tokens} =
    gradePalettes[Object.hasOwn(gradePalettes, grade) ? (grade as keyof typeof gradePalettes) : 'basic']
  const colors = getStoreColors()
  const resolvedColors = Object.entries(tokens).map(([field, token]) => [
    field,
    typeof token === 'string' ? colors[token] : token.map(each => colors[each]),
  ])
  return {
    ...(Object.fromEntries(resolvedColors) as Record<keyof typeof tokens, never>),
    cardImage: getImageByFileName(cardImage),
    strategyDetailBg: getImageByFileName(strategyDetailBg),
    markerIcon: getImageByFileName(markerIcon),
    strategyCardDeviceIcon: getImageByFileName(strategyCardDeviceIcon),
  }
}
