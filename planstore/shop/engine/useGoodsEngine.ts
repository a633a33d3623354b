import {createContext, use} from 'react'
import type {RouteName} from '../../core/routes'
import type {ChargeType, Device, Environment} from '../../core/types'

interface EngineRoute {
  routeName: RouteName
  otherProps?: object
}

/** Routes that a goods screen leads to, by purpose. Its views refer to them only by these keys. */
export type EngineRoutes = {
  /** Page that the host app opens after a payment. */
  PayCheckResult?: {moduleKey: string; moduleName: string; props: Record<string, unknown>}
} & Partial<
  Record<
    'EquityCompare' | 'payResult' | 'UpgradeForChannel' | 'StrategyDetail' | 'AppleRestore' | 'ModifyGoodsRules',
    EngineRoute
  >
>

/** Data shared by the views of a goods screen. Each goods screen has its own. */
export interface GoodsEngine {
  chargeType: ChargeType
  environment: Environment
  enterFrom: string
  routes: EngineRoutes
  /** Camera that the screen was opened for. */
  entryDevice?: Device | undefined
  /** Shows or hides the loading overlay, for when the screen has nothing to show. */
  loading(isOn: boolean): void
}

export const GoodsEngineContext = createContext<GoodsEngine | undefined>(undefined)

export function useGoodsEngine(): GoodsEngine {
  const engine = use(GoodsEngineContext)
  if (!engine) throw new Error('Goods views stand in an EntryProvider')
  return engine
}
