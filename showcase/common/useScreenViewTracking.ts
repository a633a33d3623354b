import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useIsScreenVisible} from './useIsScreenVisible'

/**
 * Sends an analytics event at the end of each visit to the screen. `getExtraFields` returns additional fields for the
 * event, or undefined to send nothing.
 */
export function useScreenViewTracking(
  screen_name: string,
  getExtraFields: () => object | undefined = () => ({}),
): void {
  const isSeen = useIsScreenVisible()
  const getFields = useEffectEvent(getExtraFields)
  useEffect(() => {
    if (!isSeen) return
    const start_time = Date.now()
    return () => {
      const extraFields = getFields()
      if (extraFields) sendScreenView({screen_name, start_time, stay_time: Date.now() - start_time, ...extraFields})
    }
  }, [isSeen, screen_name])
}
