import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {LModal, type LModalProps} from './LModal'
import {useLTheme} from './LProvider'

/** The rounded card in which the kit's sheets slide up. */
export function BottomSheet({style, ...props}: Omit<LModalProps, 'transparent' | 'popup'>) {
  const {isRTL} = usePluginTheme()
  const {c43} = useLTheme()
  return (
    <LModal
      popup
      animationType="slide-up"
      rtl={isRTL}
      {...props}
      style={[styles.sheet, {backgroundColor: c43}, style]}
    />
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 12.5, marginBottom: 25, borderRadius: 15, maxHeight: '80%'},
})
