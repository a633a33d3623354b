import {SheetButton} from '@app/ui/SheetButton'
import {TextOrElement} from '@app/ui/TextOrElement'
import type {ReactNode} from 'react'
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import {BottomSheet} from './BottomSheet'
import {CloseButtonRow} from './CloseButtonRow'
import {DialogImages} from './DialogImages'
import type {BaseDialogProps} from './dialogTypes'
import {getSheetButtonLook} from './getSheetButtonLook'
import {isPresent} from './isPresent'
import {LabeledCheckBox} from './LabeledCheckBox'
import {useLTheme} from './LProvider'
import {useDialogCheckBox} from './useDialogCheckBox'

export interface LPopupInfoStyles {
  container?: StyleProp<ViewStyle>
  scrollView?: StyleProp<ViewStyle>
  main?: StyleProp<ViewStyle>
  closeIconLine?: StyleProp<ViewStyle>
  imageBox?: StyleProp<ViewStyle>
  titleText?: StyleProp<TextStyle>
  contentText?: StyleProp<TextStyle>
  keyInfoText?: StyleProp<TextStyle>
  checkLine?: StyleProp<ViewStyle>
  checkLineText?: StyleProp<TextStyle>
  btnBox?: StyleProp<ViewStyle>
  btnWrap?: StyleProp<ViewStyle>
  btnText?: StyleProp<TextStyle>
}

export interface LPopupInfoProps extends BaseDialogProps {
  /** Key information, shown below the content. */
  keyInfo?: ReactNode
  keyInfoUseTheme?: boolean | undefined
  keyInfoColor?: string | undefined
  autoplay?: boolean | undefined
  /** How long each image is shown, in milliseconds. */
  autoplayInterval?: number | undefined
  /** Custom styles for the parts of the sheet, merged over the defaults. */
  styles?: LPopupInfoStyles | undefined
}

/** Bottom sheet with optional images, text, checkbox and buttons. It stays open until `visible` is false. */
export function LPopupInfo(props: LPopupInfoProps) {
  const {title, content, keyInfo, checkText, confirmBtnText, cancelBtnText, images, styles: customStyles = {}} = props
  const colors = useLTheme()
  const {width} = useWindowDimensions()
  const {checked, setChecked, close, handleAnimationEnd} = useDialogCheckBox(props)
  const themeColor = props.themeColor ?? colors.c10
  const hasContent = isPresent(content)
  const hasConfirm = isPresent(confirmBtnText)
  const hasCancel = isPresent(cancelBtnText)
  const keyInfoColor = props.keyInfoUseTheme ? themeColor : (props.keyInfoColor ?? colors.c40)
  const buttonProps = {width: 300, style: [styles.button, customStyles.btnWrap], textStyle: customStyles.btnText}
  return (
    <BottomSheet
      visible={props.visible ?? false}
      maskClosable={props.maskClosable ?? true}
      onClose={close}
      onAnimationEnd={handleAnimationEnd}
      style={customStyles.container}
    >
      {props.showClose && (
        <CloseButtonRow elementId={props.closeId} onPress={close} style={customStyles.closeIconLine} />
      )}
      <View style={[styles.main, !props.showClose && styles.top, customStyles.main]}>
        {isPresent(images) && (
          <DialogImages
            images={images}
            width={width - 50}
            dotColor={themeColor}
            autoplayMs={props.autoplay ? (props.autoplayInterval ?? 3000) : undefined}
            imageStyle={props.imageStyle}
            style={[styles.images, customStyles.imageBox]}
          />
        )}
        {isPresent(title) && (
          <TextOrElement role="heading" style={[styles.title, {color: colors.c40}, customStyles.titleText]}>
            {title}
          </TextOrElement>
        )}
        {hasContent && (
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            style={[styles.scroll, customStyles.scrollView]}
          >
            <TextOrElement style={[styles.content, {color: colors.c40}, customStyles.contentText]}>
              {content}
            </TextOrElement>
          </ScrollView>
        )}
        {isPresent(keyInfo) && (
          <TextOrElement style={[styles.keyInfo, {color: keyInfoColor}, customStyles.keyInfoText]}>
            {keyInfo}
          </TextOrElement>
        )}
        {isPresent(checkText) && (
          <LabeledCheckBox
            checked={checked}
            onChange={setChecked}
            text={checkText}
            textColor={colors.c40}
            themeColor={themeColor}
            elementId={props.checkId}
            style={[styles.check, hasContent && styles.below, customStyles.checkLine]}
            textStyle={customStyles.checkLineText}
          />
        )}
      </View>
      {(hasConfirm || hasCancel) && (
        <View style={[styles.buttons, customStyles.btnBox]}>
          {hasConfirm && (
            <SheetButton
              {...buttonProps}
              label={confirmBtnText}
              look={getSheetButtonLook(props.confirmBtnType ?? 'primary', colors, themeColor)}
              elementId={props.confirmId}
              onPress={() => props.onConfirm?.(checked)}
            />
          )}
          {hasCancel && (
            <SheetButton
              {...buttonProps}
              label={cancelBtnText}
              look={getSheetButtonLook(props.cancelBtnType ?? 'plain', colors, themeColor)}
              elementId={props.cancelId}
              onPress={() => props.onCancel?.(checked)}
            />
          )}
        </View>
      )}
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  main: {paddingHorizontal: 12.5, flexShrink: 1},
  top: {paddingTop: 25},
  images: {marginBottom: 20},
  title: {marginBottom: 20, marginHorizontal: 7.5, fontSize: 20, lineHeight: 30, fontWeight: 'bold'},
  scroll: {flexGrow: 0, marginHorizontal: 7.5},
  content: {fontSize: 16, lineHeight: 24},
  keyInfo: {marginTop: 20, marginHorizontal: 7.5, fontSize: 14, lineHeight: 21},
  check: {marginHorizontal: 7.5},
  below: {marginTop: 20},
  buttons: {alignItems: 'center', gap: 15, marginTop: 25, marginBottom: 35},
  button: {maxWidth: '100%'},
})
