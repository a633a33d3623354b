import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Sheet} from '@app/ui/Sheet'
import {showOverlay} from '@app/ui/showOverlay'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {PickerWheels, type WheelSizes} from './PickerWheels'
import {SheetHeader} from './SheetHeader'
import {type PickData, type PickResult, usePickerSelection} from './usePickerSelection'
import {useSheetVisibility} from './useSheetVisibility'

export interface SlidePickerProps extends WheelSizes {
  data?: PickData
  initValue?: readonly unknown[]
  cols?: number
  /** Renders a custom header instead of the one with cancel, title and confirm. */
  customHead?: (picker: {confirm(): void; cancel(): void; getResult(): PickResult}) => ReactNode
  title?: string
  cancelText?: string
  confirmText?: string
  onCancel?: () => void
  onConfirm?: (result: PickResult) => void
  cancelElementId?: string
  confirmElementId?: string
  visible?: boolean
  onClose?: () => void
  onAnimationEnd?: (visible: boolean) => void
}

function SlidePickerSheet({visible, onClose, onAnimationEnd, ...content}: SlidePickerProps) {
  const {colors} = usePluginTheme()
  const [isOpen, close] = useSheetVisibility(visible, onClose)
  return (
    <Sheet visible={isOpen} color={colors.c43} onClose={close} onAnimationEnd={onAnimationEnd} bodyStyle={styles.body}>
      <Content {...content} close={close} />
    </Sheet>
  )
}

interface ContentProps extends Omit<SlidePickerProps, 'visible' | 'onClose' | 'onAnimationEnd'> {
  close(): void
}

/** Remounted each time the sheet opens, because the data may have changed. */
function Content({
  data = [],
  initValue,
  cols = 3,
  customHead,
  title,
  cancelText = t('services:common_cancel'),
  confirmText = t('services:common_confirm'),
  onCancel,
  onConfirm,
  cancelElementId,
  confirmElementId,
  close,
  ...wheelSizes
}: ContentProps) {
  const selection = usePickerSelection(data, initValue, cols)
  function cancel() {
    onCancel?.()
    close()
  }
  function confirm() {
    onConfirm?.(selection.result)
    close()
  }
  return (
    <>
      {customHead ? (
        customHead({confirm, cancel, getResult: () => selection.result})
      ) : (
        <SheetHeader
          title={title}
          cancel={{text: cancelText, elementId: cancelElementId, onPress: cancel}}
          confirm={{text: confirmText, elementId: confirmElementId, onPress: confirm}}
        />
      )}
      <PickerWheels {...wheelSizes} selection={selection} label={title} />
    </>
  )
}

/** Sheet with picker wheels, and cancel and confirm buttons above them. */
export const SlidePicker = Object.assign(SlidePickerSheet, {
  /** Shows a picker over the current screen. */
  show: (options: Omit<SlidePickerProps, 'visible' | 'onClose' | 'onAnimationEnd'>) =>
    void showOverlay(onAnimationEnd => <SlidePickerSheet {...options} onAnimationEnd={onAnimationEnd} />),
})

const styles = StyleSheet.create({body: {paddingHorizontal: 20, paddingBottom: 20}})
