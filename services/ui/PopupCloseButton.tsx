import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {KitIcon} from './icons/KitIcon'
import {TouchableView} from './TouchableView'

/** Close button in the top end corner of a dialog or sheet. */
export function PopupCloseButton({
  onPress,
  testID,
  elementId = 'vas_popup_close_21d202',
}: {
  onPress?: (() => void) | undefined
  testID?: string
  elementId?: string | undefined
}) {
  const {colors} = usePluginTheme()
  return (
    <TouchableView
      testID={testID}
      elementId={elementId}
      aria-label={t('services:common_close')}
      onPress={() => onPress?.()}
      style={styles.place}
    >
      <KitIcon name="common_icon_popup_close" size={34} color={colors.c40} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({place: {position: 'absolute', top: -20, end: 5, zIndex: 9999}})
