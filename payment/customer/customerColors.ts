import {getColors} from '@app/runtime/theme/getColors'

/** Colors of the buyer's form and its country list, which stay light even in dark mode. */
export const customerColors = getColors('light', {isKV: true, themeColor: {light: '#07862B'}})
