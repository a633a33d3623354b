import {hocFunc} from './hocFunc'
import {PopupPicker, type PopupPickerProps} from './PopupPicker'

export type LPopupPickerProps = PopupPickerProps

/** The picker sheet, clear of the phone's bottom edge. */
export const LPopupPicker = hocFunc<LPopupPickerProps>(PopupPicker)
