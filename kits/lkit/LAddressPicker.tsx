import {LPicker, type LPickerProps} from './LPicker'

/** A picker over a tree of places, from the largest to the smallest. */
export const LAddressPicker = (props: LPickerProps) => <LPicker {...props} />
