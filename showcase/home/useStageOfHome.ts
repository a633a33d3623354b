import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {useEffect, useState} from 'react'
import {useInForeground} from '../common/useInForeground'
import {useSeen} from '../common/useSeen'
import {readOnHome} from '../core/handover'
import {progressStore} from '../core/progressStore'
import {sendScreenView} from '../core/sendScreenView'
import {createStage, type Stage} from './createStage'

/** Delay after a return to the home screen. The closed screen has saved its playback state by then. */
const RETURN_MS = 300

/** Creates the stage for the home screen's videos, which only play while the user sees the screen. */
export function useStageOfHome(): Stage {
  const [stage] = useState(() =>
    createStage({
      gap: scaleElementSize(50),
      onShown: productId => sendScreenView({screen_name: 'HomeScreen', productId}),
    }),
  )
  const isSeen = useSeen()
  const isWatched = useInForeground() && isSeen

  useEffect(() => {
    if (!isWatched) return
    let isOver = false
    const timer = setTimeout(async () => {
      const film = readOnHome(await progressStore.read())
      if (film) void progressStore.forget()
      if (isOver) return
      if (film) stage.hand(film)
      stage.open()
    }, RETURN_MS)
    return () => {
      isOver = true
      clearTimeout(timer)
      stage.close()
    }
  }, [isWatched, stage])
  return stage
}
