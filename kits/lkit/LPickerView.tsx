import {getPickerSelection, hasColumns, type PickerData} from '@app/ui/getPickerSelection'
import {WheelColumns} from './WheelColumns'

export interface LPickerViewProps {
  data: PickerData
  /** Selected value of each column. */
  value?: readonly string[] | undefined
  onChange?: ((value: readonly string[]) => void) | undefined
}

/** Picker wheels whose options can depend on the selection in the previous column. */
export function LPickerView({data, value = [], onChange}: LPickerViewProps) {
  const {columns, rows} = getPickerSelection(data, value)
  function handleChange(newRows: number[], changedColumn: number) {
    const newValue = columns.map((items, column) => items[newRows[column] ?? 0]?.value ?? '')
    // In a tree, the columns after the changed one have other options now, of which the first ones are selected.
    const keptValue = hasColumns(data) ? newValue : newValue.slice(0, changedColumn + 1)
    onChange?.(getPickerSelection(data, keptValue).values)
  }
  return (
    <WheelColumns columns={columns.map(items => items.map(({label}) => label))} rows={rows} onChange={handleChange} />
  )
}
