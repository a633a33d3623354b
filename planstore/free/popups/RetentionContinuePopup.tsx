import {t} from '@app/runtime/i18n/t'
import {type RetentionPopupProps, TrialSheet} from './TrialSheet'
import {YearlyTrialCard} from './YearlyTrialCard'

const elementIds = {
  close: 'vas_benefitUpgrade_close_24d7h9',
  start: 'vipStrategyFreeStrategy_retentionContinue_startTrial_91c4a2',
  decline: 'vipStrategyFreeStrategy_retentionContinue_backMonthly_91c4a3',
}

/** Popup that offers the yearly trial to users who continue with a shorter one. */
export const RetentionContinuePopup = (props: RetentionPopupProps) => (
  <TrialSheet {...props} elementIds={elementIds} declineText={t('service_exclusive_annual_plan_back_to_monthly_plan')}>
    <YearlyTrialCard offer={props.offer} />
  </TrialSheet>
)
