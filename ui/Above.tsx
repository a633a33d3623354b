import {NavigationContext, NavigationRouteContext} from '@react-navigation/native'
import {type ReactNode, use, useEffectEvent, useId, useLayoutEffect, useState} from 'react'
import {type Layer, OverlayContext} from './OverlayContext'

interface AboveProps extends Partial<Pick<Layer, 'isOverlay' | 'isOpen'>> {
  /** Answers the phone's back key. */
  onBack?: (() => void) | undefined
  children?: ReactNode
}

/** Draws its children above the page, for as long as it is mounted. */
export function Above({isOverlay = false, isOpen = true, onBack, children}: AboveProps) {
  const host = use(OverlayContext)
  if (!host) throw new Error('Only views in an OverlayHost can show something above the page')
  const id = useId()
  const [crash, setCrash] = useState<{error: unknown}>()
  // Drawn outside its screen, it would else not know where it stands.
  const route = use(NavigationRouteContext)
  const navigation = use(NavigationContext)
  const element = (
    <NavigationRouteContext value={route}>
      <NavigationContext value={navigation}>{children}</NavigationContext>
    </NavigationRouteContext>
  )
  const back = useEffectEvent(() => onBack?.())
  // Before anything is painted, so that a text field in it never shows an older text.
  useLayoutEffect(() => {
    host.put({id, element, isOverlay, isOpen, onBack: () => back(), onCrash: error => setCrash({error})})
  }, [host, id, element, isOverlay, isOpen])
  useLayoutEffect(() => () => host.remove(id), [host, id])
  if (crash) throw crash.error
  return null
}
