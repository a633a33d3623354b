import {useEffect, useEffectEvent} from 'react'
import {DeviceEventEmitter} from 'react-native'
import type {Id} from '../core/types'

const SAVED_EVENT = 'ScheduleAddSave'

/** Notifies the schedule screen that the weekly schedule has changed. */
export const emitScheduleSaved = (scheduleId: Id) => DeviceEventEmitter.emit(SAVED_EVENT, {scheduleId})

export function useScheduleSaved(listener: () => void): void {
  const onSaved = useEffectEvent(listener)
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(SAVED_EVENT, () => onSaved())
    return () => subscription.remove()
  }, [])
}
