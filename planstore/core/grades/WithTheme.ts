import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageByFileName} from '../images/getImage'
import {getStoreColors} from '../settings/colors'
import {type GradePalette, gradePalettes} from './gradePalettes'
import {findByGrade} from './grades'

/** Colors, gradients and images of a grade, ready for components. */
type GradeTheme = Record<keyof GradePalette['colors'], string> &
  Record<keyof GradePalette['gradients'], readonly [string, string]> &
  Record<keyof GradePalette['images'], RemoteImageSource>

/** Returns the colors and images of a grade, or those of Basic if it has none. */
export function WithTheme(level = ''): GradeTheme {
  const palette = findByGrade(gradePalettes, level) ?? gradePalettes.basic
  const colors = getStoreColors()
  return {
    ...mapValues(palette.colors, token => colors[token]),
    ...mapValues(palette.gradients, ([start, end]) => [colors[start], colors[end]] as const),
    ...mapValues(palette.images, getImageByFileName),
  }
}

function mapValues<Key extends string, Value, Result>(record: Record<Key, Value>, convert: (value: Value) => Result) {
  const entries = Object.entries<Value>(record).map(([key, value]) => [key, convert(value)])
  return Object.fromEntries(entries) as Record<Key, Result>
}
