import {createTouchable, type TouchableProps} from '@app/ui/createTouchable'

export type LTouchableViewProps = TouchableProps

/** The kit's touchable. After a tap, it ignores further ones for 800 ms. */
export const LTouchableView = createTouchable({throttleMs: 800})
