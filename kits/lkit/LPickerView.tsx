import {type PickerData, pickerPath} from '@app/ui/pickerPath'
import {NormalPickerView} from './NormalPickerView'

export interface LPickerViewProps {
  data: PickerData
  /** Selected value of each column. */
  value?: readonly string[] | undefined
  onChange?: ((value: readonly string[]) => void) | undefined
}

/** Picker wheels where a selection may determine what the next column offers. */
export function LPickerView({data, value = [], onChange}: LPickerViewProps) {
  const {columns, rows} = pickerPath(data, value)
  return (
    <NormalPickerView
      data={columns.map(items => items.map(({label}) => label))}
      selectedIndex={rows}
      onChange={(picked, column) => {
        const kept = columns.slice(0, Array.isArray(data[0]) ? undefined : column + 1)
        onChange?.(
          pickerPath(
            data,
            kept.map((items, place) => items[picked[place] ?? 0]?.value ?? ''),
          ).value,
        )
      }}
    />
  )
}
