import {hocFunc} from './hocFunc'
import {PopupPicker, type PopupPickerProps} from './PopupPicker'

export type LPopupPickerProps = PopupPickerProps

/** Picker sheet that stays clear of the bottom safe area. */
export const LPopupPicker = hocFunc<LPopupPickerProps>(PopupPicker)
