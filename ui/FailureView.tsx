import {StyleSheet, View} from 'react-native'
import {AppText} from './AppText'
import {type ButtonLook, SheetButton} from './SheetButton'

export interface FailureViewProps {
  onRetry(): void
  onClose(): void
  /** Without `retry` the page can only be closed. */
  texts: {message: string; retry?: string; close: string}
  colors: {background: string; text: string; brand: string; onBrand: string}
}

/** Shown in place of a page that failed to open, with buttons to retry or close it. */
export function FailureView({onRetry, onClose, texts, colors}: FailureViewProps) {
  const look: ButtonLook = {text: colors.onBrand, fill: colors.brand, radius: 22, height: 44, fontSize: 16}
  const quiet: ButtonLook = {...look, text: colors.text, fill: undefined, border: colors.text}
  return (
    <View role="alert" style={[styles.page, {backgroundColor: colors.background}]}>
      <AppText size={16} color={colors.text} style={styles.message}>
        {texts.message}
      </AppText>
      {texts.retry && <SheetButton label={texts.retry} look={look} width={200} onPress={onRetry} />}
      <SheetButton label={texts.close} look={texts.retry ? quiet : look} width={200} onPress={onClose} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24},
  message: {textAlign: 'center', lineHeight: 24, marginBottom: 8},
})
