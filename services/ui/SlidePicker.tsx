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
}

/** Remounted each time the sheet opens, because the data may have changed. */
function Content({data = [], initValue, cols = 3, customHead, close, ...rest}: SlidePickerProps & {close(): void}) {
  const {colors} = usePluginTheme()
  const selection = usePickerSelection(data, initValue, cols)
  function cancel() {
    rest.onCancel?.()
    close()
  }
  function confirm() {
    rest.onConfirm?.(selection.result)
    close()
  }
  return (
    <>
      {customHead ? (
        customHead({confirm, cancel, getResult: () => selection.result})
      ) : (
        <SheetHeader
          title={rest.title}
          titleColor={colors.c40}
          cancel={{
            text: rest.cancelText ?? t('services:common_cancel'),
            color: colors.c41,
            elementId: rest.cancelElementId,
            onPress: cancel,
          }}
          confirm={{
            text: rest.confirmText ?? t('services:common_confirm'),
            color: colors.c10,
            elementId: rest.confirmElementId,
            onPress: confirm,
          }}
        />
      )}
      <PickerWheels selection={selection} label={rest.title} {...rest} />
    </>
  )
}

function SlidePickerSheet({
  onAnimationEnd,
  ...props
}: SlidePickerProps & {onAnimationEnd?: (visible: boolean) => void}) {
  const {colors} = usePluginTheme()
  const [isOpen, close] = useSheetVisibility(props.visible, props.onClose)
  return (
    <Sheet visible={isOpen} color={colors.c43} onClose={close} onAnimationEnd={onAnimationEnd} bodyStyle={styles.body}>
      <Content {...props} close={close} />
    </Sheet>
  )
}

/** Sheet with picker wheels, and cancel and confirm buttons above them. */
export const SlidePicker = Object.assign((props: SlidePickerProps) => <SlidePickerSheet {...props} />, {
  /** Shows a picker over the current screen. */
  show: (options: Omit<SlidePickerProps, 'visible' | 'onClose'>) =>
    void showOverlay(onAnimationEnd => <SlidePickerSheet {...options} onAnimationEnd={onAnimationEnd} />),
})

const styles = StyleSheet.create({body: {paddingHorizontal: 20, paddingBottom: 20}})
