import {getPickerSelection, type PickerData} from '@app/ui/getPickerSelection'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {LPickerView} from './LPickerView'
import {LPopup, type LPopupProps} from './LPopup'

export interface LPickerProps extends Omit<LPopupProps, 'children' | 'onOk'> {
  data: PickerData
  value?: readonly string[] | undefined
  /** Called with the selected values when the user confirms. */
  onOk?: ((value: readonly string[]) => void) | undefined
}

/** Bottom sheet with picker wheels. Dismissing it discards the changes. */
export function LPicker({data, value = [], onOk, onDismiss, ...popup}: LPickerProps) {
  const [draft, setDraft] = useState<readonly string[]>()
  const shownValue = draft ?? value
  function confirm() {
    const selection = getPickerSelection(data, shownValue)
    onOk?.(selection.values)
    setDraft(undefined)
  }
  function dismiss() {
    onDismiss?.()
    setDraft(undefined)
  }
  return (
    <LPopup {...popup} onOk={confirm} onDismiss={dismiss}>
      <View style={styles.wheels}>
        <LPickerView data={data} value={shownValue} onChange={setDraft} />
      </View>
    </LPopup>
  )
}

const styles = StyleSheet.create({wheels: {paddingHorizontal: 20, paddingBottom: 20}})
