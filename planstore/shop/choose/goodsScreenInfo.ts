import type {ChargeType} from '../../core/types'

/** Information about a goods screen that is passed to its views. */
export interface GoodsScreenInfo {
  screenName: string
  enter_from: string
  themeMode?: 'light' | 'dark' | undefined
  /** Service that the offers belong to, by default cloud plans. */
  chargeType?: ChargeType
}
