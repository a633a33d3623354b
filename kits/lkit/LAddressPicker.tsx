import {LPicker, type LPickerProps} from './LPicker'

/** Bottom sheet for selecting an address, with one picker wheel per level, such as province, city and district. */
export const LAddressPicker = (props: LPickerProps) => <LPicker {...props} />
