import {createTouchable, type TouchableProps} from '@app/ui/createTouchable'

export type LTouchableViewProps = TouchableProps

/** The kit's one touchable: it drops presses that follow one within 800 ms. */
export const LTouchableView = createTouchable({throttleMs: 800})
