import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useSeen} from './useSeen'

/** Records each time that the screen is seen, when that is over; `more` is asked then, and may say that it is not. */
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
