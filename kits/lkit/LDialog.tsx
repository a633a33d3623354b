import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SheetButton} from '@app/ui/SheetButton'
import {type ReactNode, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {CheckLine} from './CheckLine'
import {CloseLine} from './CloseLine'
import {isPresent} from './isPresent'
import {LModal} from './LModal'
import {LPortal} from './LPortal'
import {useLTheme} from './LProvider'
import {LTouchableView} from './LTouchableView'
import {NoticeImages} from './NoticeImages'
import type {NoticeProps} from './noticeTypes'
import {SheetText} from './SheetText'
import {type SheetButtonKind, sheetButtonLook} from './sheetButtonLook'
import {useLineCount} from './useLineCount'
import {useNoticeCheck} from './useNoticeCheck'

export type LDialogProps = NoticeProps

function Dialog(props: LDialogProps) {
  const {title, content, checkText, confirmBtnText, cancelBtnText, images} = props
  const colors = useLTheme()
  const {isRTL} = usePluginTheme()
  const {checked, setChecked, close, animationEnded} = useNoticeCheck(props)
  const [titleLines, measureTitle] = useLineCount(TITLE_LINE)
  const [contentLines, measureContent] = useLineCount(CONTENT_LINE)
  const [isStacked, setStacked] = useState(false)
  const themeColor = props.themeColor ?? colors.c10

  const button = (label: ReactNode, kind: SheetButtonKind, elementId?: string, onPress?: (checked: boolean) => void) =>
    isPresent(label) && (
      <SheetButton
        label={label}
        look={sheetButtonLook(kind, colors, themeColor)}
        width={isStacked ? WIDTH : 122.5}
        touchable={LTouchableView}
        elementId={elementId}
        onPress={() => onPress?.(checked)}
        onLabelWidth={width => width > 100 && setStacked(true)}
      />
    )
  const cancel = button(cancelBtnText, props.cancelBtnType ?? 'plain', props.cancelId, props.onCancel)
  const confirm = button(confirmBtnText, props.confirmBtnType ?? 'primary', props.confirmId, props.onConfirm)
  return (
    <LModal
      transparent
      visible={props.visible ?? false}
      maskClosable={props.maskClosable ?? true}
      onClose={close}
      onAnimationEnd={animationEnded}
      rtl={isRTL}
      style={[styles.card, {backgroundColor: colors.c43}]}
      bodyStyle={[styles.body, !props.showClose && styles.top]}
    >
      {props.showClose && <CloseLine elementId={props.closeId} onPress={close} style={styles.closeLine} />}
      {isPresent(images) && (
        <NoticeImages
          images={images}
          width={WIDTH}
          dotColor={themeColor}
          imageStyle={props.imageStyle}
          style={styles.images}
        />
      )}
      {typeof title === 'string' && title ? (
        <SheetText
          role="heading"
          color={colors.c40}
          onLayout={measureTitle}
          style={[styles.title, titleLines === 1 && styles.centred]}
        >
          {title}
        </SheetText>
      ) : (
        title
      )}
      {isPresent(content) && (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          {typeof content === 'string' ? (
            <SheetText
              color={colors.c40}
              onLayout={measureContent}
              style={[styles.text, contentLines === 1 && styles.centred]}
            >
              {content}
            </SheetText>
          ) : (
            content
          )}
        </ScrollView>
      )}
      {isPresent(checkText) && (
        <CheckLine
          checked={checked}
          onChange={setChecked}
          text={checkText}
          textColor={colors.c41}
          themeColor={themeColor}
          elementId={props.checkId}
          style={isPresent(content) && styles.below}
          textStyle={styles.checkText}
        />
      )}
      {(cancel || confirm) && (
        <View style={[styles.buttons, isStacked ? styles.column : cancel && confirm ? styles.row : styles.single]}>
          {isStacked ? confirm : cancel}
          {isStacked ? cancel : confirm}
        </View>
      )}
    </LModal>
  )
}

/** A notice in the middle of the screen. Its buttons do not close it: whoever shows it does. */
export const LDialog = Object.assign(Dialog, {
  /** Shows a dialog above the screens of a module, by default the current one; gives the key that closes it. */
  show: ({moduleKey, ...props}: LDialogProps & {moduleKey?: string | undefined}): number =>
    LPortal.add(<Dialog {...props} visible />, moduleKey),
  close: (key: number | string, moduleKey?: string): void => LPortal.remove(Number(key), moduleKey),
})

const WIDTH = 265
const TITLE_LINE = 30
const CONTENT_LINE = 24

const styles = StyleSheet.create({
  card: {width: 305, maxHeight: '80%', borderRadius: 15},
  body: {paddingHorizontal: 20, paddingBottom: 25},
  top: {paddingTop: 25},
  closeLine: {marginEnd: -30},
  images: {width: WIDTH, marginBottom: 20},
  title: {marginBottom: 20, fontSize: 20, lineHeight: TITLE_LINE, fontWeight: 'bold'},
  centred: {textAlign: 'center'},
  scroll: {flexGrow: 0},
  content: {minHeight: 48, justifyContent: 'center'},
  text: {fontSize: 16, lineHeight: CONTENT_LINE},
  below: {marginTop: 20},
  checkText: {fontSize: 14, lineHeight: 18},
  buttons: {marginTop: 20},
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  single: {alignItems: 'center'},
  column: {alignItems: 'center', gap: 15},
})
