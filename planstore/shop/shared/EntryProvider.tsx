import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {LayerPortal} from '@app/ui/LayerPortal'
import {useIsFocused} from '@react-navigation/native'
import {type ReactNode, use, useState} from 'react'
import {SpinnerOverlay} from '../../common/SpinnerOverlay'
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

/** Provides the views of a goods screen with their context, and shows the screen's loading overlay. */
export function EntryProvider({
  chargeType = 'vipStrategy',
  environment,
  enter_from = '',
  routesMap,
  entryDevice,
  children,
}: EntryProviderProps) {
  const outerContext = use(GoodsContext)
  const {colors} = usePluginTheme()
  const [isLoading, setLoading] = useState(false)
  // Hide the loading overlay when the screen loses focus, so that it doesn't cover the next one.
  const isFocused = useIsFocused()
  const routes = {...outerContext?.routes, ...routesMap}
  return (
    <GoodsContext value={{chargeType, environment, enterFrom: enter_from, routes, entryDevice, setLoading}}>
      {children}
      {isLoading && isFocused && (
        <LayerPortal>
          <SpinnerOverlay background={colors.c43_50} />
        </LayerPortal>
      )}
    </GoodsContext>
  )
}
