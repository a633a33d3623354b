import {createContext, use} from 'react'
import type {RouteName} from '../../core/routes'
import type {ChargeType, Device, Environment} from '../../core/types'

interface GoodsRoute {
  routeName: RouteName
  otherProps?: object
}

/** Routes that can be opened from a goods screen, by purpose. */
export interface GoodsRoutes {
  /** Plug-in screen that the host app opens after a payment. */
  PayCheckResult?: {moduleKey: string; moduleName: string; props: Record<string, unknown>}
  EquityCompare?: GoodsRoute
  /** Result of a downgrade, which the plug-in opens itself, as there is no payment. */
  payResult?: GoodsRoute
  UpgradeForChannel?: GoodsRoute
  StrategyDetail?: GoodsRoute
  AppleRestore?: GoodsRoute
  ModifyGoodsRules?: GoodsRoute
}

/** Data shared by the views of a goods screen. Each goods screen has its own. */
export interface GoodsContextValue {
  chargeType: ChargeType
  environment: Environment
  enterFrom: string
  routes: GoodsRoutes
  /** Camera that the screen was opened for. */
  entryDevice?: Device | undefined
}

export const GoodsContext = createContext<GoodsContextValue | undefined>(undefined)

export function useGoodsContext(): GoodsContextValue {
  const context = use(GoodsContext)
  if (!context) throw new Error('useGoodsContext must be used inside an EntryProvider')
  return context
}
