import {onUserChange} from '@app/runtime/session'

/** State of the phone's App Store, as last reported by the host. */
export interface AppStoreState {
  /** 1 if plans can be bought in the App Store, otherwise 0. */
  appleFlag: 0 | 1
  /** Whether promotional prices are available there. */
  supportApplePromotion: boolean
  /** Whether the account never had a subscription; undefined if unknown. */
  isNewAppleId?: boolean
  /** Purchases of the account. */
  purchaseInfos?: unknown[]
  /** Country whose App Store the phone uses. */
  appStoreInfo?: unknown
}

let state: AppStoreState = {appleFlag: 0, supportApplePromotion: false}

/** Kept in memory only, as it's refetched whenever offers are loaded. */
export const appStoreState = {
  read: (): AppStoreState => state,
  update(changes: Partial<AppStoreState>): void {
    state = {...state, ...changes}
  },
}

// Without this, `appleFlag` would stay 1 for the next user.
onUserChange(() => appStoreState.update({appleFlag: 0}))
