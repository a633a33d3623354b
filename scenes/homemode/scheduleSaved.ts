import {useEffect, useEffectEvent} from 'react'
import {DeviceEventEmitter} from 'react-native'
import type {Id} from '../core/types'

const SAVED = 'ScheduleAddSave'

/** Notifies the schedule screen that the weekly schedule has changed. */
export const announceSchedule = (scheduleId: Id) => DeviceEventEmitter.emit(SAVED, {scheduleId})

export function useScheduleSaved(listener: () => void): void {
  const heard = useEffectEvent(listener)
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(SAVED, () => heard())
    return () => subscription.remove()
  }, [])
}
