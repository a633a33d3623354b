import {merge} from '@app/runtime/store/merge'

export interface PromotionResource {
  protocolKey: string
  url?: string
  [field: string]: unknown
}

const initial = {
  /** Of the account: its country in lower case, and its address for mail. */
  country: '',
  email: '',
  promotionFlag: false,
  promotionType: undefined as 'blackFriday' | 'installation' | undefined,
  promotionActivityList: [] as string[],
  /** The question for promotions has ended, with or without an answer. */
  promotionGet: false,
  promotionResources: [] as PromotionResource[],
  /** A discount popup on free plans is due, and the id under which it is reported. */
  showFreeStrategyPromotion: false,
  showFreeStrategyPromotionIndexId: undefined as unknown,
  showFreeStrategyPromotionGet: true,
  /** Gift and point cards are offered on this phone. */
  enabledPointCard: false,
  /** Whether the App Store account never had a subscription; missing when nobody can tell. */
  isNewAppleId: undefined as boolean | undefined,
  /** How cameras record to the cloud, by their keys. */
  cloudModes: {} as Record<string, string | undefined>,
}
export type AppState = typeof initial

export const app = {state: initial, reducers: {update: merge<AppState>}}
