import {t} from '@app/runtime/i18n/t'
import {showOverlay} from '@app/ui/showOverlay'
import {StyleSheet, View} from 'react-native'
import {Button} from './Button'
import {PickerWheels} from './PickerWheels'
import {Popup} from './Popup'
import {type PickData, type PickResult, usePickerSelection} from './usePickerSelection'
import {useSheetVisibility} from './useSheetVisibility'

export interface PickerProps {
  data: PickData
  initValue?: readonly unknown[]
  title?: string
  closable?: boolean
  cols?: number
  lines?: number
  onConfirm?: (result: PickResult) => void
  confirmText?: string
  visible?: boolean
  onClose?: () => void
  onAnimationEnd?: (visible: boolean) => void
}

function PickerPopup(props: PickerProps) {
  const [isOpen, close] = useSheetVisibility(props.visible, props.onClose)
  return (
    <Popup
      visible={isOpen}
      title={props.title}
      closable={props.closable}
      onClose={close}
      onAnimationEnd={props.onAnimationEnd}
    >
      <Content {...props} close={close} />
    </Popup>
  )
}

/** Remounted each time the popup opens, because the data may have changed. */
function Content({data, initValue, cols, lines, title, confirmText, onConfirm, close}: PickerProps & {close(): void}) {
  const selection = usePickerSelection(data, initValue, cols)
  function confirm() {
    onConfirm?.(selection.result)
    close()
  }
  return (
    <View style={styles.content}>
      <PickerWheels selection={selection} lines={lines} label={title} hasBand={false} />
      <Button elementId="picker_hoc_0271ad" onPress={confirm}>
        {confirmText ?? t('services:common_confirm')}
      </Button>
    </View>
  )
}

/** Popup with picker wheels and a confirm button below them. */
export const Picker = Object.assign(PickerPopup, {
  /** Shows a picker over the current screen. */
  show: (options: Omit<PickerProps, 'visible' | 'onClose' | 'onAnimationEnd'>) =>
    void showOverlay(onAnimationEnd => <PickerPopup {...options} onAnimationEnd={onAnimationEnd} />),
})

const styles = StyleSheet.create({content: {gap: 16, marginBottom: 32}})
