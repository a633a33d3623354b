import type {Result} from './readResult'

const paid = 'result.pay.success'
const changed = 'service_plan_details_modify_subscription_suc_title'
const byType: Partial<Record<string, string>> = {
  upgrade: 'result.upgrade.success',
  card: 'result.card.success',
  downgrade: changed,
}

/** Returns the translation key of the result screen's title. `buyType` takes precedence over `type`. */
export function resultTitle({buyType, type = 'pay'}: Pick<Result, 'buyType' | 'type'>): string {
  if (buyType) return buyType === 'upgrade' || buyType === 'downgrade' ? changed : paid
  return byType[type] ?? paid
}
