import type {ReactNode} from 'react'
import type {ImageStyle, StyleProp} from 'react-native'
import type {SheetButtonKind} from './sheetButtonLook'

/** Props shared by `LPopupInfo` and `LDialog`. Callbacks receive whether the checkbox is checked. */
export interface NoticeProps {
  visible?: boolean | undefined
  title?: ReactNode
  content?: ReactNode
  /** Brand color, `c10` by default. */
  themeColor?: string | undefined
  /** Label of a checkbox, which is shown only if this is set. */
  checkText?: ReactNode
  checkId?: string | undefined
  confirmBtnText?: ReactNode
  confirmBtnType?: SheetButtonKind | undefined
  confirmId?: string | undefined
  cancelBtnText?: ReactNode
  cancelBtnType?: SheetButtonKind | undefined
  cancelId?: string | undefined
  /** The confirm and cancel buttons don't close the dialog or sheet: that's up to the parent. */
  onConfirm?: ((checkValue: boolean) => void) | undefined
  onCancel?: ((checkValue: boolean) => void) | undefined
  /** Called by a tap outside, the close button or the hardware back button. */
  onClose?: ((checkValue: boolean) => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
  maskClosable?: boolean | undefined
  /** Whether to uncheck the checkbox after closing. */
  resetAfterClose?: boolean | undefined
  /** Image URLs, or an element. */
  images?: readonly string[] | ReactNode
  imageStyle?: StyleProp<ImageStyle>
  showClose?: boolean | undefined
  closeId?: string | undefined
}
