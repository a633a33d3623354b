import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {ConfirmModal} from '../../common/look/ConfirmModal'

interface TurnOffStorageDialogProps {
  visible: boolean
  /** Whether the camera can detect objects, which needs cloud storage. */
  endsDetection: boolean
  /** Whether cloud storage is being turned off. */
  isBusy: boolean
  onCancel(): void
  onConfirm(): void
}

/** Dialog that warns about the consequences before cloud storage is turned off. */
export function TurnOffStorageDialog({visible, endsDetection, isBusy, onCancel, onConfirm}: TurnOffStorageDialogProps) {
  const {colors} = usePluginTheme()
  return (
    <ConfirmModal
      visible={visible}
      isBusy={isBusy}
      title={t('commont.tip.text')}
      content={
        <>
          <AppText size={16} color={colors.c40} style={styles.line}>
            {t('switch.cloud.closetip')}
          </AppText>
          {endsDetection && (
            <AppText size={14} color={colors.c30} style={styles.line}>
              {t('switch.cloud.closewarning')}
            </AppText>
          )}
        </>
      }
      cancelText={t('button.cancel')}
      conFirmText={t('button.ok')}
      cancel_id="intelligent_setting_close_confirm_3b9777"
      confirm_id="intelligent_setting_close_confirm_5e3195"
      onCancel={onCancel}
      onConfrim={onConfirm}
    />
  )
}

const styles = StyleSheet.create({line: {marginTop: 10, lineHeight: 22}})
