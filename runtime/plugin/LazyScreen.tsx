import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native'
import {useContext} from 'react'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {CrashContext} from './CrashContext'
import {LoadedScreen} from './LoadedScreen'
import type {ScreenLoader} from './types'
import {useLeave} from './useLeave'

interface LazyScreenProps {
  load: ScreenLoader
  navigation: NavigationProp<ParamListBase>
  route: RouteProp<ParamListBase>
}

/** Screen whose module is loaded when it's first opened. If it crashes, other screens aren't affected. */
export function LazyScreen(props: LazyScreenProps) {
  const crash = useContext(CrashContext)
  const leave = useLeave()
  return (
    <ErrorBoundary {...crash} onClose={leave}>
      <LoadedScreen {...props} />
    </ErrorBoundary>
  )
}
