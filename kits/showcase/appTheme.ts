import {darkPalette} from '@app/runtime/theme/darkPalette'
import {lightPalette} from '@app/runtime/theme/lightPalette'
import {appTheme as commonThemes} from '../common/appTheme'

export {colors} from '../common/colors'
export {sizes} from '../common/sizes'

/** Colors that the light and the dark theme share. */
const sharedColors = commonThemes.yellow.colors

/** The kit's themes by name: "yellow" is the light one, "black" the dark one. */
export const appTheme = {
  yellow: {colors: {...lightPalette, ...sharedColors}},
  black: {
    colors: {
      ...darkPalette,
      c61: '#DBF2E9E6',
      c62: '#FFECE5E6',
      c63: '#FFF2DFE6',
      s13: '#E0E0E000',
      ...sharedColors,
    },
  },
  blue: commonThemes.blue,
}
