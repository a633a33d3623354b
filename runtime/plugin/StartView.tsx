import {OverlayHost} from '@app/ui/OverlayHost'
import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'
import type {RefObject} from 'react'
import {PluginNavigator} from './PluginNavigator'
import type {PluginDeclaration} from './types'
import {useRoot} from './useRoot'
import type {StartState} from './useStart'
import {WaitingView} from './WaitingView'

interface StartViewProps {
  declaration: PluginDeclaration
  start: StartState
  stack: RefObject<NavigationContainerRef<ParamListBase> | null>
  isEmbedded: boolean
  isPopup: boolean
  /** Color behind the screens. */
  background: string
  onRetry: () => void
}

/** Shows the plug-in's screens once it has started. Until then, or if that fails, an embedded view stays empty. */
export function StartView({declaration, start, stack, isEmbedded, isPopup, background, onRetry}: StartViewProps) {
  const {isInFront, exit} = useRoot()
  if (start.step === 'ready')
    return (
      <OverlayHost isInFront={isInFront} rtl={start.isRTL} frame={declaration.frame}>
        <PluginNavigator
          ref={stack}
          declaration={declaration}
          launch={start.launch}
          background={background}
          isAnimated={!isEmbedded && !isPopup}
        />
      </OverlayHost>
    )
  if (isEmbedded) return null
  if (start.step === 'failed') return <declaration.failure onRetry={onRetry} onClose={exit} />
  return <WaitingView isPopup={isPopup} />
}
