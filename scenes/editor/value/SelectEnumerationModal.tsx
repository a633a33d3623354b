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
  // Compare as strings, because the server may have turned stored numbers into strings.
  const [index, setIndex] = useState(() => {
    const found = list.findLastIndex(({enumeration}) => String(enumeration) === String(value))
    return found < 0 && isWheel ? 0 : found
  })
  const chosen = list[index]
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
          selectedIndex={index}
          onChange={setIndex}
        />
      ) : (
        <ScrollView role="radiogroup" style={styles.list}>
          {list.map(({enumeration, title = ''}, at) => (
            <OptionRow
              key={enumeration}
              item={{title, value: at}}
              checked={at === index}
              onPress={setIndex}
              style={[styles.row, at === index && {backgroundColor: colors.c10_10}]}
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
