import {getPickerSelection, type PickerData} from '@app/ui/getPickerSelection'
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
  return (
    <WheelColumns
      columns={columns.map(items => items.map(({label}) => label))}
      rows={rows}
      onChange={(selectedRows, column) => {
        const keptColumns = columns.slice(0, Array.isArray(data[0]) ? undefined : column + 1)
        onChange?.(
          getPickerSelection(
            data,
            keptColumns.map((items, index) => items[selectedRows[index] ?? 0]?.value ?? ''),
          ).value,
        )
      }}
    />
  )
}
