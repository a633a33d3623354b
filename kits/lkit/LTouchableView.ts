export {Touchable as LTouchableView, type TouchableProps as LTouchableViewProps} from '@app/ui/Touchable'
