import {getColors} from '@app/runtime/theme/getColors'

/** Colors of the form and the country list: always the partner's light palette, even in dark mode. */
export const customerColors = getColors('light', {isKV: true, themeColor: {light: '#07862B'}})
