import {useEffect, useState} from 'react'
import {getLoadedScreen, loadScreen, type Screen, type ScreenLoader} from './loadScreen'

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
      Screen => setOutcome({Screen}),
      failure => setOutcome({failure}),
    )
  }, [Screen, load])
  if (failure) throw failure
  return Screen && <Screen {...props} />
}
