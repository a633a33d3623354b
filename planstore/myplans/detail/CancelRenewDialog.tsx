import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Modal} from '@app/services/ui/Modal'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {isPLX} from '../../core/settings/editionSwitches'

interface CancelRenewDialogProps {
  visible: boolean
  /** Called when the user keeps the renewal. */
  onCancel(): void
  onConfirm(): void
}

/** Dialog that asks for confirmation before a plan's renewal is canceled. */
export function CancelRenewDialog({visible, onCancel, onConfirm}: CancelRenewDialogProps) {
  const {c40} = usePluginTheme().colors
  return (
    <Modal visible={visible} maskClosable={false} title={t('service.unsaved.title')} onClose={onCancel}>
      <AppText size={16} color={c40} style={styles.text}>
        {t('zoravezav_plan_details_cancel_auto_renew_popup')}
      </AppText>
      <View style={styles.buttons}>
        <ThemedButton elementId="CancelRenew_cancel_f93c57" style={styles.button} onPress={onCancel}>
          {t('strategy.renew.cancel')}
        </ThemedButton>
        <ThemedButton type="text" elementId="CancelRenew_ok_953b73" style={styles.button} onPress={onConfirm}>
          {t(isPLX ? 'oem.button.cancelRenew' : 'cloudStorageDetail.button.cancel')}
        </ThemedButton>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  text: {marginTop: 10, lineHeight: 24},
  buttons: {gap: 5, marginTop: 20},
  // Let the button grow if a long label wraps onto a second line.
  button: {height: 'auto', minHeight: 45, paddingVertical: 4},
})
