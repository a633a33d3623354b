export type {TouchableProps as LTouchableViewProps} from '@app/ui/createTouchable'
export {Touchable as LTouchableView} from '@app/ui/Touchable'
