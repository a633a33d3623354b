import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useIsScreenVisible} from './useIsScreenVisible'

export interface ScreenViewTrackingOptions {
  /** Additional fields for the event. The last ones passed before the visit ends count. */
  extraFields?: object
  /** Whether to send no event if the visit ends now. */
  isSkipped?: boolean
}

/** Sends an analytics event at the end of each visit to the screen. */
export function useScreenViewTracking(
  screen_name: string,
  {extraFields, isSkipped}: ScreenViewTrackingOptions = {},
): void {
  const isScreenVisible = useIsScreenVisible()
  const reportVisit = useEffectEvent((start_time: number) => {
    if (isSkipped) return
    sendScreenView({screen_name, start_time, stay_time: Date.now() - start_time, ...extraFields})
  })
  useEffect(() => {
    if (!isScreenVisible) return
    const startTime = Date.now()
    return () => reportVisit(startTime)
  }, [isScreenVisible])
}
