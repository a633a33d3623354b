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
import type {getDueReminder} from './getDueReminder'

interface PlanReminderProps {
  kind: ReturnType<typeof getDueReminder>
  onClose(): void
  /** Called when the user wants to see the unused plans. */
  onShow(): void
}

const elementIds = {
  renewing: {cancel: 'vipStrategyIndex_confirmRemind_a1ff77', confirm: 'vipStrategyIndex_confirmRemind_57a9af'},
  available: {
    cancel: 'vipStrategy_AccountIndex_sevenCancel_55ba2a',
    confirm: 'vipStrategy_AccountIndex_sevenConfirm_5778f5',
  },
}

/** Dialog that reminds the user of unused plans. */
export function PlanReminder({kind, onClose, onShow}: PlanReminderProps) {
  const {c10, c40, c41} = usePluginTheme().colors
  const [isSnoozed, setSnoozed] = useState(false)
  const isRenewing = kind === 'renewing'
  const usesPlxTexts = isPLX && isRenewing
  const id = elementIds[kind ?? 'available']
  const closeThen = (then: () => void) => () => {
    if (isSnoozed && !isRenewing) closeUserRemindSet().catch(reportError)
    then()
  }
  return (
    <SimpleModal
      visible={Boolean(kind)}
      title={t(usesPlxTexts ? 'service.unsaved.title' : 'commont.tip.text')}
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
              wrapperStyle={styles.last}
              onChange={({target}) => setSnoozed(target.checked)}
            >
              <AppText size={12} color={c41} style={styles.lastText}>
                {t('enable.closeTip')}
              </AppText>
            </PlanCheckbox>
          </>
        )
      }
      buttons={{
        confirm: t(
          usesPlxTexts ? 'oem.button.deactivated' : 'zoravezav_account_management_subscribe_popup_view_button',
        ),
        cancel: t(usesPlxTexts ? 'oem.button.later' : 'button.Later'),
        confirmElementId: id.confirm,
        cancelElmentId: id.cancel,
      }}
      onConfirm={closeThen(onShow)}
      onCancel={closeThen(onClose)}
    />
  )
}

const styles = StyleSheet.create({
  text: {lineHeight: 24, textAlign: 'center'},
  last: {alignSelf: 'center', gap: 6, marginTop: 12, marginBottom: 20},
  lastText: {flexShrink: 1},
})
