import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {useEffect, useState} from 'react'
import {useIsInForeground} from '../common/useIsInForeground'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {getInstructionsForCard} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import {sendScreenView} from '../core/sendScreenView'
import {createVideoCoordinator, type VideoCoordinator} from './createVideoCoordinator'

/** Delay after a return to the home screen. The closed screen has saved its playback state by then. */
const RETURN_MS = 300

/** Creates the coordinator of the home screen's videos, which only play while the user sees the screen. */
export function useHomeVideoCoordinator(): VideoCoordinator {
  const [coordinator] = useState(() =>
    createVideoCoordinator({
      gap: scaleElementSize(50),
      onShown: productId => sendScreenView({screen_name: 'HomeScreen', productId}),
    }),
  )
  const isScreenVisible = useIsScreenVisible()
  const isInForeground = useIsInForeground()
  const canPlay = isScreenVisible && isInForeground

  useEffect(() => {
    if (!canPlay) return
    let hasLeft = false
    async function open() {
      const record = await progressStore.read()
      const instructions = getInstructionsForCard(record)
      // Delete the record even if the user has left again meanwhile.
      if (instructions) void progressStore.forget()
      if (hasLeft) return
      if (instructions) coordinator.handOver(instructions)
      coordinator.open()
    }
    const timer = setTimeout(open, RETURN_MS)
    return () => {
      hasLeft = true
      clearTimeout(timer)
      coordinator.close()
    }
  }, [canPlay, coordinator])
  return coordinator
}
