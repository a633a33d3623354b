import type {ChargeType} from '../../core/types'

/** What the views of a goods page are told of it. */
export interface PageInfo {
  screenName: string
  enter_from: string
  themeMode?: 'light' | 'dark' | undefined
  chargeType?: ChargeType
}
