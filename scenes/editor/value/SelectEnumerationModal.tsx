import {NormalPickerView} from '@app/kits/lkit/NormalPickerView'
import {BottomModal} from '@app/kits/scene/BottomModal'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {ShowType} from '../../common/device/showType'
import {OptionRow} from '../../common/page/OptionRow'
import type {Capability} from '../../core/types'

interface SelectEnumerationModalProps {
  visible: boolean
  title: string
  /** `ShowType.Wheel` for a wheel, anything else for a list. */
  showType: number
  /** Passed back to `onConfirm`. */
  channelId?: string | undefined
  value?: string | number | undefined
  list?: Capability['values'] | undefined
  onConfirm(value: string | number, channelId: string | undefined): void
  onClose(): void
}

/** Sheet for choosing one of the values that a device supports. `value` is only read on mount. */
export function SelectEnumerationModal({
  visible,
  title,
  showType,
  channelId,
  value = 0,
  list = [],
  onConfirm,
  onClose,
}: SelectEnumerationModalProps) {
  const {colors} = usePluginTheme()
  const isWheel = showType === ShowType.Wheel
  const [chosenIndex, setChosenIndex] = useState(() => {
    // Compare as strings, because the server may have turned stored numbers into strings. If a device lists a value
    // twice, its last entry counts, as in `getValueDescription`.
    const index = list.findLastIndex(({enumeration}) => String(enumeration) === String(value))
    // A wheel always has a selected row.
    return isWheel ? Math.max(0, index) : index
  })
  const chosen = list[chosenIndex]
  return (
    <BottomModal
      visible={visible}
      title={title}
      from="selectEnumerationModal"
      btnDisable={!chosen}
      onConfirm={() => chosen && onConfirm(chosen.enumeration, channelId)}
      onClose={onClose}
    >
      {isWheel ? (
        <NormalPickerView
          label={title}
          data={list.map(({title = ''}) => title)}
          selectedIndex={chosenIndex}
          onChange={setChosenIndex}
        />
      ) : (
        <ScrollView role="radiogroup" style={styles.list}>
          {list.map(({enumeration, title = ''}, index) => (
            <OptionRow
              key={enumeration}
              item={{title, value: index}}
              checked={index === chosenIndex}
              onPress={setChosenIndex}
              style={[styles.row, index === chosenIndex && {backgroundColor: colors.c10_10}]}
            />
          ))}
        </ScrollView>
      )}
    </BottomModal>
  )
}

const styles = StyleSheet.create({
  list: {flexGrow: 0, maxHeight: 420},
  row: {marginHorizontal: 10, borderRadius: 12},
})
