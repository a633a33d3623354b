import {type DialogButton, DialogButtons} from '@app/ui/DialogButtons'
import {DialogText} from '@app/ui/DialogText'
import {ScrollView, StyleSheet} from 'react-native'
import {CloseButtonRow} from './CloseButtonRow'
import {DialogImages} from './DialogImages'
import type {BaseDialogProps} from './dialogTypes'
import {getSheetButtonLook} from './getSheetButtonLook'
import {isPresent} from './isPresent'
import {LabeledCheckBox} from './LabeledCheckBox'
import {LModal} from './LModal'
import {LPortal} from './LPortal'
import {useLTheme} from './LProvider'
import {useDialogCheckBox} from './useDialogCheckBox'

export type LDialogProps = BaseDialogProps

function Dialog(props: LDialogProps) {
  const {title, content, checkText, confirmBtnText, cancelBtnText, images} = props
  const colors = useLTheme()
  const {checked, setChecked, close, handleAnimationEnd} = useDialogCheckBox(props)
  const themeColor = props.themeColor ?? colors.c10

  const buttons: DialogButton[] = []
  if (isPresent(cancelBtnText))
    buttons.push({
      label: cancelBtnText,
      look: getSheetButtonLook(props.cancelBtnType ?? 'plain', colors, themeColor),
      width: BUTTON_WIDTH,
      elementId: props.cancelId,
      onPress: () => props.onCancel?.(checked),
    })
  if (isPresent(confirmBtnText))
    buttons.push({
      label: confirmBtnText,
      look: getSheetButtonLook(props.confirmBtnType ?? 'primary', colors, themeColor),
      width: BUTTON_WIDTH,
      elementId: props.confirmId,
      onPress: () => props.onConfirm?.(checked),
    })
  return (
    <LModal
      visible={props.visible ?? false}
      maskClosable={props.maskClosable ?? true}
      onClose={close}
      onAnimationEnd={handleAnimationEnd}
      style={[styles.card, {backgroundColor: colors.c43}]}
      bodyStyle={[styles.body, !props.showClose && styles.top]}
    >
      {props.showClose && <CloseButtonRow elementId={props.closeId} onPress={close} style={styles.closeRow} />}
      {isPresent(images) && (
        <DialogImages
          images={images}
          width={CONTENT_WIDTH}
          dotColor={themeColor}
          imageStyle={props.imageStyle}
          style={styles.images}
        />
      )}
      <DialogText role="heading" text={title} color={colors.c40} align="byLineCount" style={styles.title} />
      {isPresent(content) && (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          <DialogText text={content} color={colors.c40} align="byLineCount" style={styles.text} />
        </ScrollView>
      )}
      {isPresent(checkText) && (
        <LabeledCheckBox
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
      <DialogButtons buttons={buttons} maxLabelWidth={100} style={styles.buttons} />
    </LModal>
  )
}

/** Dialog in the center of the screen. Its buttons only call their handlers, so the caller must close it. */
export const LDialog = Object.assign(Dialog, {
  /** Shows a dialog over the frontmost container. Returns the key to pass to `close`. */
  show: (props: LDialogProps): number => LPortal.add(<Dialog {...props} visible />),
  close: (key: number | string): void => LPortal.remove(Number(key)),
})

const CONTENT_WIDTH = 265
const BUTTON_WIDTH = 122.5
const styles = StyleSheet.create({
  card: {width: 305, maxHeight: '80%', borderRadius: 15},
  body: {paddingHorizontal: 20, paddingBottom: 25},
  top: {paddingTop: 25},
  // Extends the row through the padding of `body`, and moves the cross another 10 points towards the edge.
  closeRow: {marginEnd: -30},
  images: {width: CONTENT_WIDTH, marginBottom: 20},
  title: {marginBottom: 20, fontSize: 20, fontWeight: 'bold', lineHeight: 30},
  // Only the content shrinks if the dialog is too high for the screen.
  scroll: {flexGrow: 0, flexShrink: 1},
  content: {minHeight: 48, justifyContent: 'center'},
  text: {fontSize: 16, lineHeight: 24},
  below: {marginTop: 20},
  checkText: {fontSize: 14, lineHeight: 18},
  buttons: {marginTop: 20},
})
