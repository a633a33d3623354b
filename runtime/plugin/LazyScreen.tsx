import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native'
import {useContext} from 'react'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {CrashContext} from './CrashContext'
import {LoadedScreen} from './LoadedScreen'
import type {ScreenLoader} from './loadScreen'
import {useLeave} from './useLeave'

interface LazyScreenProps {
  load: ScreenLoader
  navigation: NavigationProp<ParamListBase>
  route: RouteProp<ParamListBase>
}

/** A screen whose module loads when it first opens. What fails in it leaves the other screens alone. */
export function LazyScreen(props: LazyScreenProps) {
  return (
    <ErrorBoundary {...useContext(CrashContext)} onClose={useLeave()}>
      <LoadedScreen {...props} />
    </ErrorBoundary>
  )
}
