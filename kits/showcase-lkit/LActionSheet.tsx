import {lightPalette} from '@app/runtime/theme/lightPalette'
import {type LActionSheetProps as CommonProps, LActionSheet as Sheet} from '../lkit/LActionSheet'
import {LProvider} from '../lkit/LProvider'

export interface LActionSheetProps<Value = unknown> extends CommonProps<Value> {
  /** Color of the selected option and of a primary button. */
  themeColor?: string | undefined
}

/** Action sheet of `lkit`, with light colors even in dark mode. */
export function LActionSheet<Value>({themeColor = '#f18d00', ...props}: LActionSheetProps<Value>) {
  const colors = {...lightPalette, c10: themeColor, c54a: '#ececec', c64: '#f6f6f6'}
  return (
    <LProvider theme={props.btnType === 'danger' ? {...colors, c30: '#FE4F4F'} : colors}>
      <Sheet {...props} />
    </LProvider>
  )
}
