import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ButtonPair} from '@app/services/ui/ButtonPair'
import {Modal} from '@app/services/ui/Modal'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {caches} from '../../core/caches'
import type {DecryptionPermission} from '../../core/services/decryptionPermission'
import {showFailure} from '../../core/showFailure'
import {PlanCheckbox} from '../look/PlanCheckbox'
import {ThemedButton} from '../look/ThemedButton'

interface DecryptionPermissionDialogProps {
  read(): Promise<DecryptionPermission | null | undefined>
  save(permission: Required<DecryptionPermission>): Promise<unknown>
  /** Whether to warn the user about the consequences when they decline. */
  preventionPopup: boolean
  elementIds: Partial<Record<'row' | 'checkbox' | 'cancel' | 'authorize' | 'switchOn' | 'decline', string>>
}

const text = (key: string) => t(`vasGoods:${key}`)

/**
 * Dialog that asks whether the service may read encrypted recordings. Not shown if the user has already authorized this
 * or doesn't want to be reminded.
 */
export function DecryptionPermissionDialog({read, save, preventionPopup, elementIds}: DecryptionPermissionDialogProps) {
  const {c40, c41} = usePluginTheme().colors
  const {data: permission} = useLoad({load: async () => (await read()) ?? {}})
  const [step, setStep] = useState<'question' | 'warning' | 'answered'>('question')
  const [isReminderOff, setReminderOff] = useState(false)
  if (!permission || step === 'answered') return null
  if (permission.encryptFlag || permission.popupFlag) return null

  async function answer(encryptFlag: boolean) {
    setStep('answered')
    try {
      await save({encryptFlag, popupFlag: isReminderOff})
      // Determines whether cameras show the banner that asks for the permission.
      caches.withdrawnStore.write({data: !encryptFlag})
      if (encryptFlag) toast.info(text('service_authorization_successful_toast'))
    } catch (failure) {
      reportError(failure)
      showFailure(failure, t('common.operateFail'))
    }
  }
  function cancel() {
    if (preventionPopup) setStep('warning')
    else void answer(false)
  }
  const toggleReminder = () => setReminderOff(!isReminderOff)

  if (step === 'warning')
    return (
      <SimpleModal
        visible
        title={text('commont.tip.text')}
        content={text('service_after_revoking_authorization_popup')}
        buttonDirection="Horizontal"
        buttons={{
          confirm: text('switch.screen.premission.on'),
          cancel: text('phone_reminder_cancel_confirm'),
          confirmElementId: elementIds.switchOn,
          cancelElmentId: elementIds.decline,
        }}
        onConfirm={() => void answer(true)}
        onCancel={() => void answer(false)}
      />
    )
  return (
    <Modal visible title={text('commont.tip.text')} onRequestClose={cancel} style={styles.card}>
      <AppText size={16} color={c40} style={styles.text}>
        {text('service_authorized_normal_use_popup')}
      </AppText>
      <AppText size={14} color={c41} style={styles.note}>
        {text('service_function_affected_shutdown_popup')}
      </AppText>
      <View style={styles.reminder}>
        <PlanCheckbox
          checked={isReminderOff}
          onChange={toggleReminder}
          size={18}
          label={text('service_no_reminders_within_day')}
          elementId={elementIds.checkbox}
        />
        {/* Hidden from screen readers, as the checkbox has the same label and action. */}
        <TouchableView
          aria-hidden
          elementId={elementIds.row}
          throttle={false}
          onPress={toggleReminder}
          style={styles.shrinking}
        >
          <AppText size={13} color={c41}>
            {text('service_no_reminders_within_day')}
          </AppText>
        </TouchableView>
      </View>
      <ButtonPair
        style={styles.buttons}
        cancel={
          <ThemedButton type="default" elementId={elementIds.cancel} onPress={cancel}>
            {text('button.cancel')}
          </ThemedButton>
        }
        confirm={
          <ThemedButton elementId={elementIds.authorize} onPress={() => void answer(true)}>
            {text('homepage_thumbnails_authorize_button')}
          </ThemedButton>
        }
      />
    </Modal>
  )
}

const styles = StyleSheet.create({
  card: {minWidth: 300},
  text: {marginTop: 15, lineHeight: 24},
  note: {marginTop: 8, lineHeight: 20},
  reminder: {flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 15},
  shrinking: {flexShrink: 1},
  buttons: {marginTop: 20},
})
