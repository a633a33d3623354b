import {createTouchable} from '@app/ui/createTouchable'

/** The one touchable of the service plug-ins: 800 ms between two presses, and no dimming. */
export const TouchableView = createTouchable({throttleMs: 800, activeOpacity: 1})
