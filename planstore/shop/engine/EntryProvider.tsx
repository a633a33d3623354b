import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Above} from '@app/ui/Above'
import {useIsFocused} from '@react-navigation/native'
import {type ReactNode, use, useState} from 'react'
import {LoadingLayer} from '../../common/LoadingLayer'
import type {ChargeType, Device, Environment} from '../../core/types'
import {type EngineRoutes, GoodsEngineContext} from './useGoodsEngine'

interface EntryProviderProps {
  chargeType?: ChargeType
  environment: Environment
  enter_from?: string
  /** Laid over the routes of a provider around this one. */
  routesMap?: EngineRoutes
  entryDevice?: Device | undefined
  children: ReactNode
}

/** Stands around a goods page: says what it sells and where it leads, and covers it while it works. */
export function EntryProvider({
  chargeType = 'vipStrategy',
  environment,
  enter_from = '',
  routesMap,
  entryDevice,
  children,
}: EntryProviderProps) {
  const around = use(GoodsEngineContext)
  const {colors} = usePluginTheme()
  const [isLoading, loading] = useState(false)
  // A page that was left shows nothing over the next one.
  const isFocused = useIsFocused()
  const routes = {...around?.routes, ...routesMap}
  return (
    <GoodsEngineContext value={{chargeType, environment, enterFrom: enter_from, routes, entryDevice, loading}}>
      {children}
      {isLoading && isFocused && (
        <Above>
          <LoadingLayer background={colors.c43_50} />
        </Above>
      )}
    </GoodsEngineContext>
  )
}
