import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native'
import {useContext, useEffect, useState} from 'react'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {CrashContext} from './CrashContext'
import {loadedScreen, loadScreen, type Screen, type ScreenLoader} from './loadScreen'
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

function LoadedScreen({load, ...props}: LazyScreenProps) {
  const [{Screen, failure}, setOutcome] = useState<{Screen?: Screen; failure?: unknown}>({Screen: loadedScreen(load)})
  useEffect(() => {
    if (Screen) return
    loadScreen(load).then(
      Screen => setOutcome({Screen}),
      failure => setOutcome({failure}),
    )
  }, [Screen, load])
  if (failure) throw failure
  return Screen && <Screen {...props} />
}
