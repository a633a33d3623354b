/** State of the phone's App Store, as last reported by the host. */
export interface AppStoreAnswers {
  /** 1 if plans can be bought there. */
  appleFlag: 0 | 1
  supportApplePromotion: boolean
  /** Whether the account never had a subscription; undefined if unknown. */
  isNewAppleId?: boolean
  purchaseInfos?: unknown[]
  appStoreInfo?: unknown
}

let answers: AppStoreAnswers = {appleFlag: 0, supportApplePromotion: false}

/** Kept in memory only, as the host is asked again whenever offers are loaded. */
export const appStoreAnswers = {
  read: (): AppStoreAnswers => answers,
  keep(news: Partial<AppStoreAnswers>): void {
    answers = {...answers, ...news}
  },
}
