import type {ReactNode} from 'react'
import type {ImageStyle, StyleProp} from 'react-native'
import type {SheetButtonKind} from './sheetButtonLook'

/** What an information sheet and a dialog have in common. Callbacks get whether the check line is ticked. */
export interface NoticeProps {
  visible?: boolean | undefined
  title?: ReactNode
  content?: ReactNode
  /** The brand's colour of this notice; `c10` without it. */
  themeColor?: string | undefined
  /** Shows a line to tick. */
  checkText?: ReactNode
  checkId?: string | undefined
  confirmBtnText?: ReactNode
  confirmBtnType?: SheetButtonKind | undefined
  confirmId?: string | undefined
  cancelBtnText?: ReactNode
  cancelBtnType?: SheetButtonKind | undefined
  cancelId?: string | undefined
  /** The buttons do not hide the notice: its owner does. */
  onConfirm?: ((checkValue: boolean) => void) | undefined
  onCancel?: ((checkValue: boolean) => void) | undefined
  /** Asked to close by the mask, the cross or the phone's back key. */
  onClose?: ((checkValue: boolean) => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
  maskClosable?: boolean | undefined
  /** Unticks the check line once the notice has gone. */
  resetAfterClose?: boolean | undefined
  /** Addresses of pictures, or an element. */
  images?: readonly string[] | ReactNode
  imageStyle?: StyleProp<ImageStyle>
  showClose?: boolean | undefined
  closeId?: string | undefined
}
