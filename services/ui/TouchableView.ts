import {createTouchable} from '@app/ui/createTouchable'

/** Touchable used throughout the service plug-ins. It accepts one tap per 800 ms and doesn't dim while pressed. */
export const TouchableView = createTouchable({throttleMs: 800, activeOpacity: 1})
