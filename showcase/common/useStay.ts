import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useSeen} from './useSeen'

/**
 * Sends an analytics event after each visit to the screen. `more` is called at the end of the visit for further fields,
 * and can return undefined to send nothing.
 */
export function useStay(screen_name: string, more: () => object | undefined = () => ({})): void {
  const isSeen = useSeen()
  const told = useEffectEvent(more)
  useEffect(() => {
    if (!isSeen) return
    const start_time = Date.now()
    return () => {
      const more = told()
      if (more) sendScreenView({screen_name, start_time, stay_time: Date.now() - start_time, ...more})
    }
  }, [isSeen, screen_name])
}
