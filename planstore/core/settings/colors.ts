import {edition} from '@app/runtime/edition/edition'
import {type ColorTokens, getColors} from '@app/runtime/theme/getColors'

/** The plan store's colours where no view is drawn: always light, with the edition's own hue. */
export const storeColors = (): ColorTokens => getColors('light', {themeColor: edition.config.themeColor})
