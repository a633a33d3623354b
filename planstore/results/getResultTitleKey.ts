import type {ResultParams} from './parseResultParams'

const paidKey = 'result.pay.success'
const changedKey = 'service_plan_details_modify_subscription_suc_title'
const keysByType: Partial<Record<string, string>> = {
  upgrade: 'result.upgrade.success',
  card: 'result.card.success',
  downgrade: changedKey,
}

/** Returns the translation key of the result screen's title. `buyType` takes precedence over `type`. */
export function getResultTitleKey({buyType, type = 'pay'}: Pick<ResultParams, 'buyType' | 'type'>): string {
  if (buyType) return buyType === 'upgrade' || buyType === 'downgrade' ? changedKey : paidKey
  return keysByType[type] ?? paidKey
}
