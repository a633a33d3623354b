import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {defineGlyph} from '@app/ui/glyph'
import {OptionList} from '@app/ui/OptionList'
import {Sheet} from '@app/ui/Sheet'
import {tick} from '@app/ui/shapes'
import {Touchable} from '@app/ui/Touchable'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Button} from './Button'
import {Text} from './Text'

export interface SheetOption<Value> {
  label: string
  value: Value
}

export interface OptionSheetProps<Value> {
  title?: string | undefined
  /** Text below the title. It isn't shown without a title. */
  message?: string | undefined
  options?: readonly SheetOption<Value>[] | undefined
  /** Value of the selected option. */
  value?: Value | undefined
  onChange?: ((option: SheetOption<Value>) => void) | undefined
  /** "confirm" shows a red confirm button and a cancel button instead of the cancel row. */
  type?: string | undefined
  onConfirm?: (() => void) | undefined
  confirmText?: string | undefined
  /** Label of the cancel button with type "confirm". The cancel row has a fixed label. */
  cancelText?: string | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
}

const Tick = defineGlyph({size: 20, parts: [{d: tick, stroke: 80, color: '#F18D00'}]})

/**
 * Option sheet that opens when it's mounted and closes itself. The parent must unmount it after the closing animation.
 */
export function OptionSheet<Value>({
  title,
  message,
  options = [],
  value,
  onChange,
  type,
  onConfirm,
  confirmText = t('component.confirm'),
  cancelText = t('common_cancel'),
  onAnimationEnd,
}: OptionSheetProps<Value>) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const layout = isMainland() ? getAttachedLayout(bottom) : floatingLayout
  const [visible, setVisible] = useState(true)
  const hide = () => setVisible(false)
  function choose(option: SheetOption<Value>) {
    onChange?.(option)
    hide()
  }
  function confirm() {
    hide()
    onConfirm?.()
  }
  return (
    <Sheet
      maskClosable
      visible={visible}
      onClose={hide}
      onAnimationEnd={onAnimationEnd}
      color={colors.c43}
      {...layout.sheetProps}
    >
      {title ? (
        <View style={styles.heading}>
          <Text role="heading" size={20} style={styles.centered}>
            {title}
          </Text>
          {message ? (
            <Text color={colors.c41} style={[styles.centered, styles.message]}>
              {message}
            </Text>
          ) : null}
        </View>
      ) : null}
      <OptionList
        options={options}
        isSelected={option => option.value === value}
        onPick={choose}
        rowHeight={layout.rowHeight}
        colors={{text: colors.c40, selected: colors.c10, divider: colors.c69}}
        mark={<Tick color={colors.c10} />}
      />
      {type === 'confirm' ? (
        <View style={styles.buttons}>
          <Button onPress={confirm} style={{backgroundColor: colors.c30}}>
            {confirmText}
          </Button>
          <Button type="border" onPress={hide}>
            {cancelText}
          </Button>
        </View>
      ) : (
        <Touchable onPress={hide} style={[styles.cancel, layout.cancelStyle, {borderColor: colors.c54}]}>
          <Text>{t('common_cancel')}</Text>
        </Touchable>
      )}
    </Sheet>
  )
}

/** Layout in the mainland edition, where the sheet is attached to the bottom edge. */
const getAttachedLayout = (insetBottom: number) => ({
  sheetProps: {isAtEdge: true, radius: 10, insetBottom},
  rowHeight: 60,
  cancelStyle: {height: 70, borderTopWidth: 10},
})

/** Layout in the international edition, where the sheet floats above the bottom edge. */
const floatingLayout = {
  sheetProps: {style: {marginHorizontal: 12, marginBottom: 19}},
  rowHeight: 80,
  cancelStyle: {height: 80, borderTopWidth: 4},
}

const styles = StyleSheet.create({
  heading: {marginTop: 40, marginBottom: 28, marginHorizontal: 26},
  centered: {textAlign: 'center'},
  message: {marginTop: 8},
  buttons: {marginHorizontal: 26, marginBottom: 26, gap: 30},
  cancel: {alignItems: 'center', justifyContent: 'center'},
})
