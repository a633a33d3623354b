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
  /** Routes that override those of an enclosing provider. */
  routesMap?: EngineRoutes
  entryDevice?: Device | undefined
  children: ReactNode
}

/** Context provider for a goods screen: what it sells and where it leads. Also shows its loading overlay. */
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
  // Hide the loading overlay when the screen loses focus, so that it doesn't cover the next one.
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
