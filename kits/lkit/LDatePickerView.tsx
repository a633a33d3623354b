import {getDateColumns} from './getDateColumns'
import {WheelColumns} from './WheelColumns'

export interface LDatePickerViewProps {
  value: Date
  minDate?: Date | undefined
  maxDate?: Date | undefined
  onChange?: ((date: Date) => void) | undefined
}

const earliest = new Date(1970, 0, 1)
const latest = new Date(2099, 11, 31)

/** Date picker with wheels for year, month and day. */
export function LDatePickerView({value, minDate = earliest, maxDate = latest, onChange}: LDatePickerViewProps) {
  const {texts, rows, dateAt} = getDateColumns(value, {minDate, maxDate})
  return <WheelColumns columns={texts} rows={rows} onChange={newRows => onChange?.(dateAt(newRows))} />
}
