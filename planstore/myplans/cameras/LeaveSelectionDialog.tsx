import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Modal} from '@app/services/ui/Modal'
import {AppText} from '@app/ui/AppText'
import {toast} from '@app/ui/toast'
import {StyleSheet, View} from 'react-native'
import {ConfirmModal} from '../../common/look/ConfirmModal'
import {ThemedButton} from '../../common/look/ThemedButton'
import {useNavigate} from '../../core/navigation'

export type LeaveWarning = 'unsavedSelection' | 'planWithoutCamera'

interface LeaveSelectionDialogProps {
  /** Undefined hides the dialog. */
  warning: LeaveWarning | undefined
  onClose(): void
  /** Called when the user discards an unsaved selection. */
  onLeave(): void
}

/** Dialogs that ask for confirmation before the user leaves the camera selection. */
export function LeaveSelectionDialog({warning, onClose, onLeave}: LeaveSelectionDialogProps) {
  const {c40} = usePluginTheme().colors
  const go = useNavigate()
  return (
    <>
      <ConfirmModal
        visible={warning === 'unsavedSelection'}
        title={t('service.unsaved.title')}
        content={t('service.unsubmit.tip')}
        cancelText={t('button.cancel')}
        conFirmText={t('button.ok')}
        cancel_id="vipStrategySelectDevice_unsaved_cancel_620160"
        confirm_id="vipStrategySelectDevice_unsaved_confirm_038463"
        onCancel={onClose}
        onConfrim={onLeave}
      />
      <Modal
        visible={warning === 'planWithoutCamera'}
        maskClosable={false}
        title={t('commont.tip.text')}
        onClose={onClose}
      >
        <AppText size={16} color={c40} style={styles.text}>
          {t('strategy.nodevice.tip')}
        </AppText>
        <View style={styles.buttons}>
          <ThemedButton elementId="vipStrategySelectDevice_nobind_cancel_469f95" onPress={onClose}>
            {t('strategy.nodevice.cancel')}
          </ThemedButton>
          <ThemedButton
            type="text"
            elementId="vipStrategySelectDevice_nobind_tostore_65fd15"
            onPress={() => {
              onClose()
              toast.info(t('result.unused.toast'))
              go({route: 'vipStrategyIndex', params: {tablabelIndex: 'waiting'}, how: 'pastOffers'})
            }}
          >
            {t('strategy.nodevice.confirm')}
          </ThemedButton>
        </View>
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({text: {marginTop: 10, lineHeight: 24}, buttons: {gap: 5, marginTop: 20}})
