import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {CloseButton} from '@app/ui/CloseButton'
import {Flex} from '@app/ui/Flex'
import {Sheet} from '@app/ui/Sheet'
import {useVisibility} from '@app/ui/useVisibility'
import {Wheel} from '@app/ui/Wheel'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Button} from './Button'
import {Text} from './Text'

export interface PickerProps {
  /** Labels on the wheel. */
  data: readonly string[]
  /** Label that is selected initially. If `data` doesn't contain it, the first row is selected. */
  initValue?: string | undefined
  /** Title of the sheet. */
  describe?: string | undefined
  onConfirm?: ((value: string, index: number) => void) | undefined
  /** Called when the user presses the close button, but not for a tap outside or the hardware back button. */
  onCancel?: (() => void) | undefined
}

export interface PickerModalProps extends PickerProps {
  isVisible?: boolean | undefined
  /** Called when the sheet has hidden itself, so that the parent can reset `isVisible`. */
  onHide?: (() => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
}

/** Bottom sheet with a picker wheel. Each button hides the sheet and then calls its handler. */
export function PickerModal({
  isVisible,
  data,
  initValue,
  describe,
  onConfirm,
  onCancel,
  onHide,
  onAnimationEnd,
}: PickerModalProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const [shown, hide] = useVisibility(isVisible, onHide)
  const [index, setIndex] = useState(() => Math.max(0, data.indexOf(initValue ?? '')))

  function cancel() {
    hide()
    onCancel?.()
  }
  function confirm() {
    hide()
    const value = data[index]
    if (value !== undefined) onConfirm?.(value, index)
  }
  return (
    <Sheet
      maskClosable
      visible={shown}
      onClose={hide}
      onAnimationEnd={onAnimationEnd}
      color={colors.c43}
      radius={16}
      insetBottom={bottom}
      style={styles.sheet}
    >
      <Flex>
        <Text role="heading" size={20} style={styles.title}>
          {describe}
        </Text>
        <CloseButton color={colors.c40} size={32} onPress={cancel} />
      </Flex>
      <Flex>
        <Wheel
          data={data}
          selectedIndex={index}
          onTurn={setIndex}
          label={describe}
          height={186}
          itemHeight={38}
          itemTextStyle={[styles.item, {color: colors.c40}]}
          selectedItemTextStyle={styles.selected}
        />
      </Flex>
      <Button onPress={confirm} style={styles.button} textStyle={styles.label}>
        {t('common_confirm')}
      </Button>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  sheet: {maxHeight: '100%', paddingTop: 22, paddingHorizontal: 20, paddingBottom: 30},
  title: {flex: 1, marginEnd: 12, fontWeight: 'bold'},
  item: {fontSize: 14, opacity: 0.45},
  selected: {fontWeight: '500', opacity: 1},
  button: {marginTop: 12, marginHorizontal: 25, borderRadius: 22.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
