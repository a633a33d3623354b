import {t} from '@app/runtime/i18n/t'
import type {Trial} from '../types'
import {type SheetActions, TrialSheet} from './TrialSheet'
import {YearNote, YearOffer} from './YearOffer'

const elementIds = {
  close: 'vas_benefitUpgrade_close_24d7h9',
  start: 'vipStrategyFreeStrategy_retentionContinue_startTrial_91c4a2',
  decline: 'vipStrategyFreeStrategy_retentionContinue_backMonthly_91c4a3',
}

/** Popup that offers the yearly trial to users who continue with a shorter one. */
export const RetentionContinuePopup = ({offer, ...actions}: SheetActions & {offer: Trial}) => (
  <TrialSheet
    {...actions}
    elementIds={elementIds}
    note={<YearNote offer={offer} />}
    declineText={t('service_exclusive_annual_plan_back_to_monthly_plan')}
  >
    <YearOffer offer={offer} />
  </TrialSheet>
)
