import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {PlanCheckbox} from '../../common/look/PlanCheckbox'
import {closeUserRemindSet} from '../../core/services/plans'
import {isPLX} from '../../core/settings/editionSwitches'
import type {ReminderKind} from './getDueReminder'

interface PlanReminderProps {
  /** Undefined hides the dialog. */
  kind: ReminderKind | undefined
  onClose(): void
  /** Called when the user wants to see the unused plans. */
  onShowPlans(): void
}

const defaultTexts = {
  title: 'commont.tip.text',
  confirm: 'zoravezav_account_management_subscribe_popup_view_button',
  cancel: 'button.Later',
}
const plxRenewingTexts = {
  title: 'service.unsaved.title',
  confirm: 'oem.button.deactivated',
  cancel: 'oem.button.later',
}

const elementIds = {
  renewing: {cancel: 'vipStrategyIndex_confirmRemind_a1ff77', confirm: 'vipStrategyIndex_confirmRemind_57a9af'},
  available: {
    cancel: 'vipStrategy_AccountIndex_sevenCancel_55ba2a',
    confirm: 'vipStrategy_AccountIndex_sevenConfirm_5778f5',
  },
}

/** Dialog that reminds the user of unused plans. */
export function PlanReminder({kind, onClose, onShowPlans}: PlanReminderProps) {
  const {c10, c40, c41} = usePluginTheme().colors
  const [isSnoozed, setSnoozed] = useState(false)
  const isRenewing = kind === 'renewing'
  const texts = isPLX && isRenewing ? plxRenewingTexts : defaultTexts
  const ids = elementIds[kind ?? 'available']
  /** Stops the reminder for 7 days if the user has checked the box, which only `available` has. */
  function saveSnooze() {
    if (isSnoozed && !isRenewing) closeUserRemindSet().catch(reportError)
  }
  return (
    <SimpleModal
      visible={Boolean(kind)}
      title={t(texts.title)}
      content={
        isRenewing ? (
          t('service.hasRenew')
        ) : (
          <>
            <AppText size={16} color={c40} style={styles.text}>
              {t('zoravezav_account_management_available_plan_popup')}
            </AppText>
            <PlanCheckbox
              checked={isSnoozed}
              size={18}
              label={t('enable.closeTip')}
              checkedColor={c10}
              elementId="vipStrategyIndex_checkbox_8256da"
              wrapperStyle={styles.snooze}
              onChange={({target}) => setSnoozed(target.checked)}
            >
              <AppText size={12} color={c41} style={styles.snoozeText}>
                {t('enable.closeTip')}
              </AppText>
            </PlanCheckbox>
          </>
        )
      }
      buttons={{
        confirm: t(texts.confirm),
        cancel: t(texts.cancel),
        confirmElementId: ids.confirm,
        cancelElmentId: ids.cancel,
      }}
      onConfirm={() => {
        saveSnooze()
        onShowPlans()
      }}
      onCancel={() => {
        saveSnooze()
        onClose()
      }}
    />
  )
}

const styles = StyleSheet.create({
  text: {lineHeight: 24, textAlign: 'center'},
  snooze: {alignSelf: 'center', gap: 6, marginTop: 12, marginBottom: 20},
  snoozeText: {flexShrink: 1},
})
