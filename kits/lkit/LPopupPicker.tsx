import {SheetButton} from '@app/ui/SheetButton'
import {StyleSheet, View} from 'react-native'
import type {EdgeInsets} from 'react-native-safe-area-context'
import {BottomSheet} from './BottomSheet'
import {CloseButtonRow} from './CloseButtonRow'
import {getSheetButtonLook, type SheetButtonKind} from './getSheetButtonLook'
import {hocFunc} from './hocFunc'
import {useLTheme} from './LProvider'
import {LText} from './LText'
import {NormalPickerView, type NormalPickerViewProps} from './NormalPickerView'
import {TimePickerView, type TimePickerViewProps} from './TimePickerView'
import {TimeRangePickerView, type TimeRangePickerViewProps} from './TimeRangePickerView'

type Picker =
  | ({type?: 'normal' | undefined} & NormalPickerViewProps)
  | ({type: 'time'} & TimePickerViewProps)
  | ({type: 'timeRange'} & TimeRangePickerViewProps)

export type LPopupPickerProps = Picker & {
  visible?: boolean | undefined
  title?: string | undefined
  subTitle?: string | undefined
  showClose?: boolean | undefined
  closeId?: string | undefined
  /** Button label. Without it, there is no button. */
  btnText?: string | undefined
  btnType?: SheetButtonKind | undefined
  btnId?: string | undefined
  themeColor?: string | undefined
  maskClosable?: boolean | undefined
  onBtnPress?: (() => void) | undefined
  onClose?: (() => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
}

/**
 * Bottom sheet with a picker and a button. It stays open until `visible` is false. `hocFunc` adds the safe area insets
 * to its props.
 */
export const LPopupPicker = hocFunc<LPopupPickerProps>(PopupPicker)

function PopupPicker({
  visible = false,
  title,
  subTitle,
  showClose,
  closeId,
  btnText,
  btnType = 'primary',
  btnId,
  themeColor = '#f18d00',
  maskClosable = true,
  onBtnPress,
  onClose,
  onAnimationEnd,
  insets,
  ...picker
}: LPopupPickerProps & {insets: EdgeInsets}) {
  const colors = useLTheme()
  return (
    <BottomSheet
      visible={visible}
      maskClosable={maskClosable}
      onClose={onClose}
      onAnimationEnd={onAnimationEnd}
      insetBottom={insets.bottom}
    >
      {showClose && <CloseButtonRow elementId={closeId} onPress={() => onClose?.()} />}
      <View style={[styles.body, !showClose && styles.top]}>
        {title ? (
          <LText role="heading" size={20} color={colors.c40} style={[styles.title, {marginBottom: subTitle ? 12 : 24}]}>
            {title}
          </LText>
        ) : null}
        {subTitle ? (
          <LText size={16} color={colors.c40} style={styles.subTitle}>
            {subTitle}
          </LText>
        ) : null}
        <PickerView picker={picker} label={title} />
      </View>
      {btnText ? (
        <SheetButton
          label={btnText}
          look={getSheetButtonLook(btnType, colors, themeColor)}
          width={300}
          elementId={btnId}
          onPress={() => onBtnPress?.()}
          style={styles.button}
        />
      ) : null}
    </BottomSheet>
  )
}

function PickerView({picker, label}: {picker: Picker; label: string | undefined}) {
  switch (picker.type) {
    case undefined:
    case 'normal':
      return <NormalPickerView label={label} {...picker} />
    case 'time':
      return <TimePickerView label={label} {...picker} />
    case 'timeRange':
      // Its wheels are labeled by their own captions.
      return <TimeRangePickerView {...picker} />
    default:
      return null
  }
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 20, flexShrink: 1},
  top: {paddingTop: 24},
  title: {lineHeight: 30, fontWeight: 'bold'},
  subTitle: {lineHeight: 24, marginBottom: 24},
  button: {alignSelf: 'center', maxWidth: '86%', marginTop: 10, marginBottom: 35},
})
