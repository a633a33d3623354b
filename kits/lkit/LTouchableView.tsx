import {createTouchable, type TouchableProps} from '@app/ui/createTouchable'

export type LTouchableViewProps = TouchableProps

/** Touchable that ignores repeated taps within 800 ms. */
export const LTouchableView = createTouchable({throttleMs: 800})
