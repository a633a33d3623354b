import {useEffect, useEffectEvent} from 'react'
import {DeviceEventEmitter} from 'react-native'
import type {Id} from '../core/types'

const SAVED = 'ScheduleAddSave'

/** Tells the week's page that its plan has changed. */
export const announceSchedule = (scheduleId: Id) => DeviceEventEmitter.emit(SAVED, {scheduleId})

export function useScheduleSaved(listener: () => void): void {
  const heard = useEffectEvent(listener)
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(SAVED, () => heard())
    return () => subscription.remove()
  }, [])
}
