import {OverlayHost} from '@app/ui/OverlayHost'
import {PluginNavigator} from './PluginNavigator'
import type {PluginDeclaration, ViewKind} from './types'
import {useRoot} from './useRoot'
import type {StartState} from './useStart'
import {WaitingView} from './WaitingView'

interface StartViewProps {
  declaration: PluginDeclaration
  start: StartState
  kind: ViewKind
  /** Color behind the screens. */
  background: string
  onRetry: () => void
}

/** Shows the plug-in's screens once it has started. Until then, or if that fails, an embedded view stays empty. */
export function StartView({declaration, start, kind, background, onRetry}: StartViewProps) {
  const {stack, isInFront, exit} = useRoot()
  if (start.step === 'ready')
    return (
      <OverlayHost isInFront={isInFront} rtl={start.isRTL} frame={declaration.frame}>
        <PluginNavigator
          ref={stack}
          declaration={declaration}
          launch={start.launch}
          background={background}
          isPage={kind === 'page'}
        />
      </OverlayHost>
    )
  if (kind === 'embedded') return null
  if (start.step === 'failed') return <declaration.failure onRetry={onRetry} onClose={exit} />
  return <WaitingView isPopup={kind === 'popup'} />
}
