import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {type ReactNode, use, useCallback, useState} from 'react'
import type {ChargeType, Device} from '../../core/types'
import {LoadingOverlay} from './LoadingOverlay'
import {type EngineRoutes, type Environment, GoodsEngineContext, type Loading} from './useGoodsEngine'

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
  const navigation = useNavigation()
  const [shown, setShown] = useState<{kind: Loading; isAbove: boolean}>({kind: false, isAbove: false})
  // A page that was left shows nothing over the next one.
  useFocusEffect(useCallback(() => () => setShown({kind: false, isAbove: false}), []))
  const [loading] = useState(() => (kind: Loading, isAbove = false) => {
    if (navigation.isFocused()) setShown({kind, isAbove})
  })
  const routes = {...around?.routes, ...routesMap}
  return (
    <GoodsEngineContext value={{chargeType, environment, enterFrom: enter_from, routes, entryDevice, loading}}>
      {children}
      <LoadingOverlay {...shown} />
    </GoodsEngineContext>
  )
}
