import {LPicker, type LPickerProps} from './LPicker'

/** Picker for a tree of regions, from the largest to the smallest. */
export const LAddressPicker = (props: LPickerProps) => <LPicker {...props} />
