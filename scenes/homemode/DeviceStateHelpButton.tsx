import {Image, Text} from '@app/kits/scene/appKit'
import {BottomModal} from '@app/kits/scene/BottomModal'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {getRemoteSourceUri, getVelariImageUri} from '../core/images'

/** Header button that explains what armed and disarmed devices do. */
export function DeviceStateHelpButton() {
  const {darkMode} = usePluginTheme()
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Image
        source={getRemoteSourceUri(darkMode ? 'common_nav_doubt_dark' : 'common_nav_doubt')}
        size={32}
        aria-label={t('smart_modes_device_status')}
        elementId="recommend_deviceArmed_help_00001"
        onPress={() => setOpen(true)}
      />
      <BottomModal
        visible={isOpen}
        closeIcon={false}
        from="recommend_deviceArmed_help"
        onClose={close}
        onConfirm={close}
      >
        <Image source={getVelariImageUri('device_statue_popup_pic_guide')} style={styles.image} />
        <Text style={styles.text}>{t('smart_device_statues_details_faq_armed_mode')}</Text>
        <Text style={styles.text}>{t('smart_device_statues_details_faq_disarmed_mode')}</Text>
      </BottomModal>
    </>
  )
}

const styles = StyleSheet.create({
  image: {width: '100%', height: 180},
  text: {marginHorizontal: 25, marginTop: 16, lineHeight: 24},
})
