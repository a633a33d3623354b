import {hocFunc} from './hocFunc'
import {PopupPicker, type PopupPickerProps} from './PopupPicker'

export type LPopupPickerProps = PopupPickerProps

/** `PopupPicker` that is kept above the bottom safe area. */
export const LPopupPicker = hocFunc<LPopupPickerProps>(PopupPicker)
