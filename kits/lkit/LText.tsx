import {AppText, type AppTextProps} from '@app/ui/AppText'
import {LTouchableView} from './LTouchableView'

export const LText = (props: AppTextProps) => <AppText touchable={LTouchableView} {...props} />
