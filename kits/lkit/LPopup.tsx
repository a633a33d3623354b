import {useVisibility} from '@app/ui/useVisibility'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {BottomSheet} from './BottomSheet'
import {useLTheme} from './LProvider'
import {LText} from './LText'

export interface LPopupProps {
  visible?: boolean | undefined
  title?: string | undefined
  okText?: string | undefined
  dismissText?: string | undefined
  /** Called by the OK button. The popup then hides itself, as it does after `onDismiss`. */
  onOk?: (() => void) | undefined
  onDismiss?: (() => void) | undefined
  /** Called when the popup has hidden itself, so that the parent can reset `visible`. */
  onHide?: (() => void) | undefined
  children?: ReactNode
}

/**
 * Bottom sheet with a dismiss and an OK button above its content. A tap outside and the hardware back button also
 * dismiss it.
 */
export function LPopup({
  visible,
  title,
  okText = 'Ok',
  dismissText = 'Dismiss',
  onOk,
  onDismiss,
  onHide,
  children,
}: LPopupProps) {
  const {c10, c40, c41} = useLTheme()
  const [shown, hide] = useVisibility(visible, onHide)
  function dismiss() {
    onDismiss?.()
    hide()
  }
  function confirm() {
    onOk?.()
    hide()
  }
  return (
    <BottomSheet visible={shown} maskClosable onClose={dismiss}>
      <View style={styles.bar}>
        <LText size={16} color={c41} hitSlop={10} onPress={dismiss}>
          {dismissText}
        </LText>
        <LText role="heading" size={17} color={c40} numberOfLines={1} style={styles.title}>
          {title}
        </LText>
        <LText size={16} color={c10} hitSlop={10} onPress={confirm}>
          {okText}
        </LText>
      </View>
      {children}
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  bar: {height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 20},
  title: {flex: 1, marginHorizontal: 10, fontWeight: 'bold', textAlign: 'center'},
})
