import {edition} from '@app/runtime/edition/edition'
import {type ColorTokens, getColors} from '@app/runtime/theme/getColors'

/** Returns the light theme's colors with the edition's theme color, for code outside of components. */
export const getStoreColors = (): ColorTokens => getColors('light', {themeColor: edition.config.themeColor})
