import type {DeviceRef, Id} from '../../../core/types'

export type SellingPage = 'trial' | 'trialPromotion' | 'upgrade' | 'channelUpgrade' | 'planChange' | 'promotion'

/** Props for the page that follows a payment. Flags are strings, since a payment page passes them on in its links. */
export interface ReturnProps extends Partial<DeviceRef> {
  isDeviceShare?: string
  /** Key of the container in which the payment started. */
  lastRnKey?: Id
  pageType?: string
  enter_from?: string
  agentFrom?: string
}

const flagsByPage: Record<SellingPage, object> = {
  trial: {isFree: 'true', isUpgrade: 'false'},
  trialPromotion: {isFree: 'false', isUpgrade: 'false', isFromFreePromotion: 'true'},
  upgrade: {isFree: 'false', isUpgrade: 'true', isFromUpgradePage: 'true'},
  channelUpgrade: {isFree: 'false', isUpgrade: 'false', isFromUpgradeForIOSUpgrade: 'true'},
  planChange: {isFree: 'false', isUpgrade: 'true', isFromModify: 'true'},
  promotion: {isFree: 'false', isUpgrade: 'false', isFromPromotion: 'true'},
}

export function buildReturnProps(from: SellingPage, {lastRnKey, ...ownProps}: ReturnProps): Record<string, unknown> {
  const props = {...ownProps, ...flagsByPage[from]}
  // Promotions leave out `lastRnKey`, so that the purchased plan opens above the selling page instead of replacing it.
  if (from === 'promotion') return props
  return {...props, lastRnKey}
}
