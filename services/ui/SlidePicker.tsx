import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {portal} from '@app/ui/portal'
import {Sheet} from '@app/ui/Sheet'
import {showOverlay} from '@app/ui/showOverlay'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {PickerWheels, type WheelSizes} from './PickerWheels'
import {SheetHead} from './SheetHead'
import {type PickData, type PickResult, usePickedPath} from './usePickedPath'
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

/** Mounted anew each time the sheet opens, because the data may have changed. */
function Content({data = [], initValue, cols = 3, customHead, close, ...rest}: SlidePickerProps & {close(): void}) {
  const {colors} = usePluginTheme()
  const path = usePickedPath(data, initValue, cols)
  function cancel() {
    rest.onCancel?.()
    close()
  }
  function confirm() {
    rest.onConfirm?.(path.result)
    close()
  }
  return (
    <>
      {customHead ? (
        customHead({confirm, cancel, getResult: () => path.result})
      ) : (
        <SheetHead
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
      <PickerWheels path={path} label={rest.title} {...rest} />
    </>
  )
}

function Slide({onAnimationEnd, ...props}: SlidePickerProps & {onAnimationEnd?: (visible: boolean) => void}) {
  const {colors, isRTL} = usePluginTheme()
  const [isOpen, close] = useSheetVisibility(props.visible, props.onClose)
  return (
    <Sheet
      visible={isOpen}
      color={colors.c43}
      rtl={isRTL}
      onClose={close}
      onAnimationEnd={onAnimationEnd}
      bodyStyle={styles.body}
    >
      <Content {...props} close={close} />
    </Sheet>
  )
}

/** Sheet with picker wheels, and cancel and confirm buttons above them. */
export const SlidePicker = Object.assign((props: SlidePickerProps) => <Slide {...props} />, {
  /** Shows a picker over the current screen until it closes. */
  show: (options: Omit<SlidePickerProps, 'visible' | 'onClose'>) =>
    void showOverlay(portal, onAnimationEnd => <Slide {...options} onAnimationEnd={onAnimationEnd} />),
})

const styles = StyleSheet.create({body: {paddingHorizontal: 20, paddingBottom: 20}})
