import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {shortGradeName} from '../../../core/grades/shortGradeName'
import {fetchPlanDetail} from '../../../core/services/plans'
import type {Id} from '../../../core/types'

/** Returns a text that names the user's existing plan, or a general one if that plan can't be fetched. */
export async function fetchExistingPlanText(strategyId: Id | undefined): Promise<string> {
  const generalText = t('vasGoods:good.autoRenewInfo')
  if (!strategyId) return generalText
  try {
    const {strategyInfo} = await fetchPlanDetail(strategyId)
    const gradeName = shortGradeName(strategyInfo.grade)
    if (gradeName) return t('vasGoods:service_ios_upgrade_plan_to_already_exist_plan_popup', {param0: gradeName})
  } catch (failure) {
    reportError(failure)
  }
  return generalText
}
