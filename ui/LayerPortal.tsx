import {NavigationContext, NavigationRouteContext} from '@react-navigation/native'
import {type ReactNode, use, useEffectEvent, useId, useLayoutEffect, useState} from 'react'
import {type Layer, OverlayContext} from './OverlayContext'
import {useIsScreenCovered} from './useIsScreenCovered'

interface LayerPortalProps extends Partial<Pick<Layer, 'isOverlay' | 'isOpen'>> {
  /** Called when the user presses the phone's back button. */
  onBack?: (() => void) | undefined
  children?: ReactNode
}

/**
 * Renders its children above the page while it is mounted. An overlay is hidden while another screen covers its own, or
 * it would seem to belong to that screen.
 */
export function LayerPortal({isOverlay = false, isOpen = true, onBack, children}: LayerPortalProps) {
  const host = use(OverlayContext)
  if (!host) throw new Error('LayerPortal must be used inside an OverlayHost')
  const id = useId()
  const [crash, setCrash] = useState<{error: unknown}>()
  // The children are rendered outside their screen, so pass on its navigation contexts.
  const route = use(NavigationRouteContext)
  const navigation = use(NavigationContext)
  const element = (
    <NavigationRouteContext value={route}>
      <NavigationContext value={navigation}>{children}</NavigationContext>
    </NavigationRouteContext>
  )
  const back = useEffectEvent(() => onBack?.())
  const isScreenCovered = useIsScreenCovered()
  /** Stays true until the screen is uncovered, even if the overlay is closed in the meantime. */
  const [isHidden, setHidden] = useState(false)
  // An overlay that is already closing isn't hidden, but finishes its animation above the next screen.
  const shouldHide = isOverlay && isScreenCovered && (isOpen || isHidden)
  if (shouldHide !== isHidden) setHidden(shouldHide)
  // Runs before painting, so that a text field inside never shows an outdated text.
  useLayoutEffect(() => {
    if (isHidden) host.remove(id)
    else host.put({id, element, isOverlay, isOpen, onBack: () => back(), onCrash: error => setCrash({error})})
  }, [host, id, element, isOverlay, isOpen, isHidden])
  useLayoutEffect(() => () => host.remove(id), [host, id])
  // Rethrow an error of the children here, so that only the screen of this component crashes.
  if (crash) throw crash.error
  return null
}
