import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Modal} from '@app/services/ui/Modal'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {PlanCheckbox} from '../../common/look/PlanCheckbox'
import {ThemedButton} from '../../common/look/ThemedButton'
import {closeUserRemindSet} from '../../core/services/plans'
import {isPLX} from '../../core/settings/editionSwitches'
import type {dueReminder} from './dueReminder'

interface PlanReminderProps {
  kind: ReturnType<typeof dueReminder>
  onClose(): void
  /** Leads to the plans that wait. */
  onShow(): void
}

const ids = {
  renewing: {cancel: 'vipStrategyIndex_confirmRemind_a1ff77', confirm: 'vipStrategyIndex_confirmRemind_57a9af'},
  available: {
    cancel: 'vipStrategy_AccountIndex_sevenCancel_55ba2a',
    confirm: 'vipStrategy_AccountIndex_sevenConfirm_5778f5',
  },
}

/** Tells of plans that the user has and does not use. */
export function PlanReminder({kind, onClose, onShow}: PlanReminderProps) {
  const {c10, c40, c41} = usePluginTheme().colors
  const [isLast, setLast] = useState(false)
  const [shown, setShown] = useState(kind)
  // While it fades away, it says what it said.
  if (kind && kind !== shown) setShown(kind)
  const isRenewing = shown === 'renewing'
  const own = isPLX && isRenewing
  const id = ids[shown ?? 'available']
  const answer = (then: () => void) => () => {
    if (isLast && !isRenewing) closeUserRemindSet().catch(reportError)
    then()
  }
  return (
    <Modal
      visible={Boolean(kind)}
      transparent
      maskClosable={false}
      title={t(own ? 'service.unsaved.title' : 'commont.tip.text')}
      onClose={answer(onClose)}
    >
      <AppText size={16} color={c40} style={styles.text}>
        {t(isRenewing ? 'service.hasRenew' : 'zoravezav_account_management_available_plan_popup')}
      </AppText>
      {!isRenewing && (
        <PlanCheckbox
          checked={isLast}
          size={18}
          label={t('enable.closeTip')}
          checkedColor={c10}
          elementId="vipStrategyIndex_checkbox_8256da"
          wrapperStyle={styles.last}
          onChange={({target}) => setLast(target.checked)}
        >
          <AppText size={12} color={c41} style={styles.lastText}>
            {t('enable.closeTip')}
          </AppText>
        </PlanCheckbox>
      )}
      <View style={styles.buttons}>
        <ThemedButton elementId={id.confirm} style={styles.button} onPress={answer(onShow)}>
          {t(own ? 'oem.button.deactivated' : 'zoravezav_account_management_subscribe_popup_view_button')}
        </ThemedButton>
        <ThemedButton type="text" elementId={id.cancel} style={styles.button} onPress={answer(onClose)}>
          {t(own ? 'oem.button.later' : 'button.Later')}
        </ThemedButton>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  text: {marginTop: 10, lineHeight: 24},
  last: {marginTop: 12},
  lastText: {flexShrink: 1},
  buttons: {gap: 5, marginTop: 20},
  // Long labels take a second line.
  button: {height: 'auto', minHeight: 45, paddingVertical: 4},
})
