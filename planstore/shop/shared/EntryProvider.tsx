import {type ReactNode, use} from 'react'
import type {ChargeType, Device, Environment} from '../../core/types'
import {GoodsContext, type GoodsRoutes} from './useGoodsContext'

interface EntryProviderProps {
  chargeType?: ChargeType
  environment: Environment
  enter_from?: string
  /** Routes that override those of an enclosing provider. */
  routesMap?: GoodsRoutes
  entryDevice?: Device | undefined
  children: ReactNode
}

/** Provides the views of a goods screen with their context. */
export function EntryProvider({
  chargeType = 'vipStrategy',
  environment,
  enter_from = '',
  routesMap,
  entryDevice,
  children,
}: EntryProviderProps) {
  const outerContext = use(GoodsContext)
  const routes = {...outerContext?.routes, ...routesMap}
  return (
    <GoodsContext value={{chargeType, environment, enterFrom: enter_from, routes, entryDevice}}>
      {children}
    </GoodsContext>
  )
}
