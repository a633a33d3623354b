import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {scaleSize} from '@app/ui/metrics'
import {StyleSheet, View} from 'react-native'
import {Button} from './Button'
import {PickerWheels, type WheelSizes} from './PickerWheels'
import {Popup} from './Popup'
import {type PickData, type PickResult, usePickerSelection} from './usePickerSelection'

export interface TimePickerProps extends WheelSizes {
  /** Only the parent can close the picker. It stays open even after the user has confirmed. */
  visible: boolean
  onClose?: () => void
  onConfirm?: (result: PickResult) => void
  onChange?: (result: PickResult) => void
  data?: PickData
  initValue?: readonly unknown[]
  title?: string
  subTitle?: string
  cols?: number
  confirmElementId?: string
}

/** Remounted each time the popup opens, because the data may have changed. */
function Content({
  data = [],
  initValue,
  cols,
  title,
  subTitle,
  onConfirm = () => warnAboutMissing('confirm'),
  onChange,
  confirmElementId,
  ...wheelSizes
}: Omit<TimePickerProps, 'visible' | 'onClose'>) {
  const {colors} = usePluginTheme()
  const selection = usePickerSelection(data, initValue, cols)
  return (
    <>
      {subTitle ? (
        <AppText color={colors.c40} style={styles.subTitle}>
          {subTitle}
        </AppText>
      ) : null}
      <PickerWheels
        itemHeight={70}
        activeItemHeight={70}
        {...wheelSizes}
        selection={selection}
        label={subTitle || title}
        onPick={onChange}
      />
      <View style={[styles.button, {marginBottom: scaleSize(35)}]}>
        <Button elementId={confirmElementId ?? 'TimePicker_1d52ss'} onPress={() => onConfirm(selection.result)}>
          {t('services:common_confirm')}
        </Button>
      </View>
    </>
  )
}

/** Popup with picker wheels that calls `onChange` for every change. */
export const TimePicker = ({
  visible,
  title,
  onClose = () => warnAboutMissing('cancel'),
  ...content
}: TimePickerProps) => (
  <Popup visible={visible} title={title} onClose={onClose}>
    <Content title={title} {...content} />
  </Popup>
)

/** Warns about a missing callback. The log calls every picker "slidepicker", and its `onClose` "cancel". */
const warnAboutMissing = (method: 'confirm' | 'cancel') =>
  console.warn(`[slidepicker] should provide '${method}' method`)

const styles = StyleSheet.create({subTitle: {marginBottom: 10}, button: {marginHorizontal: 5, marginTop: 16}})
