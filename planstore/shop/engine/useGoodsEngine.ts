import {createContext, use} from 'react'
import type {RouteName} from '../../core/routes'
import type {ChargeType, Device, Environment} from '../../core/types'

interface EngineRoute {
  routeName: RouteName
  otherProps?: object
}

/** Where a goods page leads, by what for: the screens behind it know only these names. */
export type EngineRoutes = {
  /** The page that the app comes back to from paying. */
  PayCheckResult?: {moduleKey: string; moduleName: string; props: Record<string, unknown>}
} & Partial<
  Record<
    'EquityCompare' | 'payResult' | 'UpgradeForChannel' | 'StrategyDetail' | 'AppleRestore' | 'ModifyGoodsRules',
    EngineRoute
  >
>

/** What the views of a goods page share. Each page has its own. */
export interface GoodsEngine {
  chargeType: ChargeType
  environment: Environment
  enterFrom: string
  routes: EngineRoutes
  /** The one camera that the page was opened for. */
  entryDevice?: Device | undefined
  /** Covers the page while it has nothing to show. */
  loading(isOn: boolean): void
}

export const GoodsEngineContext = createContext<GoodsEngine | undefined>(undefined)

export function useGoodsEngine(): GoodsEngine {
  const engine = use(GoodsEngineContext)
  if (!engine) throw new Error('Goods views stand in an EntryProvider')
  return engine
}
