import type {PictureSource} from '@app/runtime/remotePictures'
import {pictureFile} from '../pictures/pictures'
import {storeColors} from '../settings/colors'
import {type GradeFields, gradePalettes} from './gradePalettes'

export type GradePalette = GradeFields<string, PictureSource>

/** Returns the colors and images of a grade, or those of Basic if it has none. */
export function WithTheme(level = ''): GradePalette {
  const grade = level.toLowerCase()
  const {cardImage, strategyDetailBg, markerIcon, strategyCardDeviceIcon, ...tokens} =
    gradePalettes[Object.hasOwn(gradePalettes, grade) ? (grade as keyof typeof gradePalettes) : 'basic']
  const colors = storeColors()
  const painted = Object.entries(tokens).map(([field, token]) => [
    field,
    typeof token === 'string' ? colors[token] : token.map(each => colors[each]),
  ])
  return {
    ...(Object.fromEntries(painted) as Record<keyof typeof tokens, never>),
    cardImage: pictureFile(cardImage),
    strategyDetailBg: pictureFile(strategyDetailBg),
    markerIcon: pictureFile(markerIcon),
    strategyCardDeviceIcon: pictureFile(strategyCardDeviceIcon),
  }
}
