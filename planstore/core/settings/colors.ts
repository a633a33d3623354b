import {edition} from '@app/runtime/edition/edition'
import {type ColorTokens, getColors} from '@app/runtime/theme/getColors'

/**
 * Returns the plan store's colors for use outside of components: always those of the light theme, with the edition's
 * theme color.
 */
export const storeColors = (): ColorTokens => getColors('light', {themeColor: edition.config.themeColor})
