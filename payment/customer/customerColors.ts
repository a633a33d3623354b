import {getColors} from '@app/runtime/theme/getColors'

/** Form and list wear the partner's light colours, whatever the phone's mode. */
export const customerColors = getColors('light', {isKV: true, themeColor: {light: '#07862B'}})
