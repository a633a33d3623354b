/** What the host last said about the phone's App Store. */
export interface AppStoreAnswers {
  /** 1: plans can be bought there. */
  appleFlag: 0 | 1
  supportApplePromotion: boolean
  /** Whether the account never had a subscription; missing when nobody can tell. */
  isNewAppleId?: boolean
  purchaseInfos?: unknown[]
  appStoreInfo?: unknown
}

let answers: AppStoreAnswers = {appleFlag: 0, supportApplePromotion: false}

/** Kept for the script context: the host is asked anew whenever offers are loaded. */
export const appStoreAnswers = {
  read: (): AppStoreAnswers => answers,
  keep(news: Partial<AppStoreAnswers>): void {
    answers = {...answers, ...news}
  },
}
