import {isMainland} from '@app/runtime/edition'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {defineGlyph} from '@app/ui/glyph'
import {tick} from '@app/ui/shapes'
import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {LModal} from '../lkit/LModal'
import {Button} from './Button'
import {Flex} from './Flex'
import {Text} from './Text'
import {TouchableView} from './TouchableView'

export interface SheetOption<Value> {
  label: string
  value: Value
}

export interface OptionSheetProps<Value> {
  title?: string | undefined
  /** Under the title; not shown without one. */
  message?: string | undefined
  options?: readonly SheetOption<Value>[] | undefined
  /** Value of the selected option. */
  value?: Value | undefined
  onChange?: ((option: SheetOption<Value>) => void) | undefined
  /** "confirm": a warning button and a cancel button in place of the cancel row. */
  type?: string | undefined
  onConfirm?: (() => void) | undefined
  confirmText?: string | undefined
  cancelText?: string | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
}

const Tick = defineGlyph({size: 20, parts: [{d: tick, stroke: 80, color: '#F18D00'}]})

/** Open from the start. Whatever closes it only hides it; its owner takes it away when the animation has ended. */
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
  const {colors, isRTL} = usePluginTheme()
  const [visible, setVisible] = useState(true)
  const hide = () => setVisible(false)
  const {bottom} = useSafeAreaInsets()
  const mainland = isMainland()
  return (
    <LModal
      popup
      maskClosable
      visible={visible}
      onClose={hide}
      onAnimationEnd={onAnimationEnd}
      rtl={isRTL}
      style={[
        styles.sheet,
        mainland ? [styles.edgeSheet, {paddingBottom: bottom}] : styles.floatingSheet,
        {backgroundColor: colors.c43},
      ]}
    >
      {title ? (
        <View style={styles.heading}>
          <Text role="heading" size={20} style={styles.centred}>
            {title}
          </Text>
          {message ? (
            <Text color={colors.c41} style={[styles.centred, styles.message]}>
              {message}
            </Text>
          ) : null}
        </View>
      ) : null}
      <ScrollView style={styles.options} showsVerticalScrollIndicator={false}>
        {options.map((option, place) => (
          <Flex
            key={String(option.value)}
            justify="center"
            aria-selected={option.value === value}
            onPress={() => {
              onChange?.(option)
              hide()
            }}
            style={[
              styles.option,
              {height: mainland ? 60 : 80, borderColor: colors.c69},
              place < options.length - 1 && styles.divided,
            ]}
          >
            <Text color={option.value === value ? colors.c10 : colors.c40} style={styles.centred}>
              {option.label}
            </Text>
            {option.value === value && <Tick color={colors.c10} style={isRTL ? styles.tickAtLeft : styles.tick} />}
          </Flex>
        ))}
      </ScrollView>
      {type === 'confirm' ? (
        <View style={styles.buttons}>
          <Button
            onPress={() => {
              hide()
              onConfirm?.()
            }}
            style={{backgroundColor: colors.c30}}
          >
            {confirmText}
          </Button>
          <Button type="border" onPress={hide}>
            {cancelText}
          </Button>
        </View>
      ) : (
        <TouchableView
          onPress={hide}
          style={[
            styles.cancel,
            {height: mainland ? 70 : 80, borderTopWidth: mainland ? 10 : 4, borderColor: colors.c54},
          ]}
        >
          <Text>{t('common_cancel')}</Text>
        </TouchableView>
      )}
    </LModal>
  )
}

const styles = StyleSheet.create({
  sheet: {maxHeight: '80%'},
  edgeSheet: {borderTopLeftRadius: 10, borderTopRightRadius: 10},
  floatingSheet: {borderRadius: 15, marginHorizontal: 12, marginBottom: 19},
  heading: {marginTop: 40, marginBottom: 28, marginHorizontal: 26},
  centred: {textAlign: 'center'},
  message: {marginTop: 8},
  options: {flexGrow: 0, flexShrink: 1},
  option: {marginHorizontal: 25},
  divided: {borderBottomWidth: 1},
  tick: {position: 'absolute', right: 0},
  tickAtLeft: {position: 'absolute', left: 0},
  buttons: {marginHorizontal: 26, marginBottom: 26, gap: 30},
  cancel: {alignItems: 'center', justifyContent: 'center'},
})
