import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useIsScreenVisible} from './useIsScreenVisible'

/**
 * Sends an analytics event at the end of each visit to the screen. `more` returns additional fields for the event, or
 * undefined to send nothing.
 */
export function useScreenViewTracking(screen_name: string, more: () => object | undefined = () => ({})): void {
  const isSeen = useIsScreenVisible()
  const getFields = useEffectEvent(more)
  useEffect(() => {
    if (!isSeen) return
    const start_time = Date.now()
    return () => {
      const more = getFields()
      if (more) sendScreenView({screen_name, start_time, stay_time: Date.now() - start_time, ...more})
    }
  }, [isSeen, screen_name])
}
