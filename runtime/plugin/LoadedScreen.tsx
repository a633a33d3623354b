import {useEffect, useState} from 'react'
import {getLoadedScreen, loadScreen} from './loadScreen'
import type {Screen, ScreenLoader} from './types'

interface LoadedScreenProps {
  load: ScreenLoader
  [prop: string]: unknown
}

/** Renders a screen with the given props once its module has loaded. */
export function LoadedScreen({load, ...props}: LoadedScreenProps) {
  const [{Screen, failure}, setOutcome] = useState<{Screen?: Screen; failure?: unknown}>({
    Screen: getLoadedScreen(load),
  })
  useEffect(() => {
    if (Screen) return
    loadScreen(load).then(
      loadedScreen => setOutcome({Screen: loadedScreen}),
      failure => setOutcome({failure}),
    )
  }, [Screen, load])
  // The error boundary around the screen reports the failure and lets the user retry.
  if (failure) throw failure
  return Screen ? <Screen {...props} /> : null
}
