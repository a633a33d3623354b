import {useEffect, useEffectEvent} from 'react'
import {sendScreenView} from '../core/sendScreenView'
import {useIsScreenVisible} from './useIsScreenVisible'

export interface ScreenViewTrackingOptions {
  /** Returns additional fields for the event. */
  getExtraFields?(): object
  /** Returns false to send no event for this visit. */
  shouldSend?(): boolean
}

/** Sends an analytics event at the end of each visit to the screen. */
export function useScreenViewTracking(
  screen_name: string,
  {getExtraFields = () => ({}), shouldSend = () => true}: ScreenViewTrackingOptions = {},
): void {
  const isScreenVisible = useIsScreenVisible()
  const reportVisit = useEffectEvent((start_time: number) => {
    if (!shouldSend()) return
    sendScreenView({screen_name, start_time, stay_time: Date.now() - start_time, ...getExtraFields()})
  })
  useEffect(() => {
    if (!isScreenVisible) return
    const startTime = Date.now()
    return () => reportVisit(startTime)
  }, [isScreenVisible])
}
