import type {ReactNode} from 'react'
import type {ImageStyle, StyleProp} from 'react-native'
import type {SheetButtonKind} from './getSheetButtonLook'

/** Props shared by `LPopupInfo` and `LDialog`. Handlers receive the state of the checkbox as `checkValue`. */
export interface BaseDialogProps {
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
  /** The confirm and cancel buttons only call these handlers, so the parent must close the dialog or sheet. */
  onConfirm?: ((checkValue: boolean) => void) | undefined
  onCancel?: ((checkValue: boolean) => void) | undefined
  /** Called when the user taps outside, or presses the close button or the hardware back button. */
  onClose?: ((checkValue: boolean) => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
  maskClosable?: boolean | undefined
  /** Whether to uncheck the checkbox after closing. */
  resetAfterClose?: boolean | undefined
  /** Image URLs for a carousel, or an element to render instead. */
  images?: readonly string[] | ReactNode
  imageStyle?: StyleProp<ImageStyle>
  showClose?: boolean | undefined
  closeId?: string | undefined
}
