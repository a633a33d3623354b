import {scaleSize} from '@app/ui/metrics'
import {Fragment, type ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {LModal} from './LModal'
import {LText} from './LText'

export interface LAlertDialogProps {
  visible?: boolean | undefined
  maskClosable?: boolean | undefined
  onClose?: (() => void) | undefined
  title?: string | undefined
  content?: string | undefined
  titleTextStyle?: StyleProp<TextStyle>
  contentTextStyle?: StyleProp<TextStyle>
  /** Button elements, shown in a row below the text. */
  actions?: readonly ReactNode[] | undefined
  actionWarpStyle?: StyleProp<ViewStyle>
}

/** Simple alert dialog without built-in buttons. It stays open until `visible` is false. */
export function LAlertDialog({
  visible = false,
  maskClosable,
  onClose,
  title,
  content,
  titleTextStyle,
  contentTextStyle,
  actions,
  actionWarpStyle,
}: LAlertDialogProps) {
  return (
    <LModal
      visible={visible}
      maskClosable={maskClosable}
      onClose={onClose}
      style={[styles.card, {width: scaleSize(290)}]}
    >
      {title ? (
        <LText role="heading" style={[styles.title, titleTextStyle]}>
          {title}
        </LText>
      ) : null}
      {content ? <LText style={[styles.content, contentTextStyle]}>{content}</LText> : null}
      {actions && (
        <View style={[styles.actions, {marginTop: actions.length >= 2 ? 25 : 30}, actionWarpStyle]}>
          {actions.map((action, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: actions are identified by their position
            <Fragment key={index}>{action}</Fragment>
          ))}
        </View>
      )}
    </LModal>
  )
}

const styles = StyleSheet.create({
  card: {paddingVertical: 20, borderRadius: 15, backgroundColor: '#FFFFFF'},
  title: {marginHorizontal: 30, color: '#333', fontSize: 16, lineHeight: 24, textAlign: 'center'},
  content: {marginTop: 15, marginHorizontal: 30, color: '#666', fontSize: 13, lineHeight: 21, textAlign: 'center'},
  actions: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
})
