import {t} from '@app/runtime/i18n/t'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Button} from './Button'

export interface BottomConfirmButtonProps {
  btnTxt?: string | undefined
  onPress?: (() => void) | undefined
  disabled?: boolean | undefined
  elementId?: string | undefined
  testID?: string | undefined
  /** Whether a disabled button still calls `onPress`, which can then tell the user what is missing. */
  fromEditScene?: boolean | undefined
}

/** Confirm button at the bottom of a screen. The content scrolls under it and fades out. */
export function BottomConfirmButton({
  btnTxt = t('common_confirm'),
  onPress,
  disabled,
  elementId,
  testID,
  fromEditScene: isPressableWhenDisabled = false,
}: BottomConfirmButtonProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <Gradient
      pointerEvents="box-none"
      colors={[colors.c00, colors.c43_10]}
      locations={[0, 1]}
      style={[styles.fade, isAndroid() ? {bottom, height: 90} : {bottom: 0, height: 75 + bottom}]}
    >
      <View style={[styles.buttonBackground, {backgroundColor: colors.c43}]}>
        <Button
          onPress={() => onPress?.()}
          disabled={disabled && !isPressableWhenDisabled}
          elementId={elementId}
          testID={testID}
          style={[styles.button, disabled && styles.dimmed]}
          textStyle={[styles.label, disabled && isPressableWhenDisabled && {fontSize: 15}]}
        >
          {btnTxt}
        </Button>
      </View>
    </Gradient>
  )
}

const styles = StyleSheet.create({
  fade: {position: 'absolute', left: 0, right: 0},
  buttonBackground: {marginTop: 10, marginHorizontal: 37.5, borderRadius: 22.5},
  button: {height: 45, borderRadius: 22.5},
  dimmed: {opacity: 0.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
