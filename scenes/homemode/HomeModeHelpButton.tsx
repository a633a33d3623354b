import {Button, Image, Text} from '@app/kits/scene/appKit'
import {BottomModal} from '@app/kits/scene/BottomModal'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../core/images'

/** Header button that explains armed and disarmed mode. */
export function HomeModeHelpButton() {
  const {colors} = usePluginTheme()
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Image
        source={getVelariImageUri('helpIcon')}
        size={32}
        aria-label={t('smart_recommendation_enable_function_title')}
        elementId="recommend_actionConfig_help_000005"
        onPress={() => setOpen(true)}
        style={{tintColor: colors.c40}}
      />
      <BottomModal visible={isOpen} onClose={close}>
        <Text style={styles.text}>{t('smart_recommendation_enable_armed_faq_new')}</Text>
        <Text style={styles.text}>{t('smart_recommendation_enable_disarmed_faq_new')}</Text>
        <Button
          elementId="recommend_actionConfig_tipconfirm_000010"
          onPress={close}
          style={styles.button}
          textStyle={styles.label}
        >
          {t('common_confirm')}
        </Button>
      </BottomModal>
    </>
  )
}

const styles = StyleSheet.create({
  text: {marginHorizontal: 25, marginBottom: 16, lineHeight: 24},
  button: {marginTop: 8, marginHorizontal: 25, height: 45, borderRadius: 22.5},
  label: {fontWeight: 'bold'},
})
