import type {DeviceRef, Id} from '../../../core/types'

/** The page that sold the plan. */
export type PaidFrom = 'trial' | 'trialPromotion' | 'upgrade' | 'channelUpgrade' | 'planChange' | 'promotion'

/** Props for the page that follows a payment. Flags are strings, since a payment page passes them on in its links. */
export interface ReturnProps extends Partial<DeviceRef> {
  isDeviceShare?: string
  /** Key of the container in which the payment started. */
  lastRnKey?: Id
  pageType?: string
  enter_from?: string
  agentFrom?: string
}

const told: Record<PaidFrom, object> = {
  trial: {isFree: 'true', isUpgrade: 'false'},
  trialPromotion: {isFree: 'false', isUpgrade: 'false', isFromFreePromotion: 'true'},
  upgrade: {isFree: 'false', isUpgrade: 'true', isFromUpgradePage: 'true'},
  channelUpgrade: {isFree: 'false', isUpgrade: 'false', isFromUpgradeForIOSUpgrade: 'true'},
  planChange: {isFree: 'false', isUpgrade: 'true', isFromModify: 'true'},
  promotion: {isFree: 'false', isUpgrade: 'false', isFromPromotion: 'true'},
}

export const returnProps = (from: PaidFrom, {lastRnKey, ...own}: ReturnProps): Record<string, unknown> => ({
  ...own,
  ...told[from],
  // `lastRnKey` is left out for promotions, so that the user continues in the container where the payment ended, above
  // the page that sold the plan.
  ...(from !== 'promotion' && {lastRnKey}),
})
