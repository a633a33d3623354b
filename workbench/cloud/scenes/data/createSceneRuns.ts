import {frontDoorCamera, siren} from '../../household/devices'
import {familyIds} from '../../household/familyIds'
import type {Fields} from '../../types'
import type {SceneRun} from '../types'
import {createDeviceAction, lampOffAction} from './scenes'

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

/**
 * Creates the log entries, newest first: nine runs from today, five from yesterday and one from the day before. The
 * first page of twelve ends among yesterday's runs.
 */
export function createSceneRuns(now: number): SceneRun[] {
  const midnight = new Date(now).setHours(0, 0, 0, 0)
  const today = Array.from({length: 9}, (_, at) => midnight + ((now - midnight) * (9 - at)) / 10)
  const yesterday = [21, 17, 12, 9, 7].map(hour => midnight - DAY + hour * 60 * MINUTE)
  const command = (status: number, properties: Fields, more: Fields = {}) => ({
    channelId: '0',
    properties,
    status,
    token: '',
    ...more,
  })
  const details = {
    lamp: (status: number) => ({
      ...lampOffAction,
      name: 'Lamp',
      delayTime: '',
      cmdProperties: [command(status, {11900: 'off'})],
    }),
    siren: (status: number) => ({
      ...createDeviceAction(siren, {25500: ''}),
      cmdProperties: [command(status, {25500: ''}, {actionName: 'Sound the siren', channelName: 'Hallway'})],
    }),
    recording: (status: number) => ({
      ...createDeviceAction(frontDoorCamera, {recordVideo: 'on'}),
      cmdProperties: [command(status, {recordVideo: 'on'}, {token: 'recording-1'})],
    }),
    quiet: (status: number) => ({
      entityType: 'USER',
      delayTime: 'After 1 min',
      properties: {DND: 'on'},
      cmdProperties: [command(status, {DND: 'on'})],
    }),
  }
  const kinds: [name: string, status: number, ...actions: Fields[]][] = [
    ['Movie', 0, details.lamp(0)],
    ['Good night', 1, details.lamp(2), details.quiet(1)],
    ['Person at door', 2, details.recording(2)],
    ['Panic button', 5, details.siren(3), details.lamp(2)],
    ['Cold outside', 3, details.lamp(3)],
    ['Good night', 4, details.lamp(2), details.quiet(4)],
    ['Weekday lights', 2, details.lamp(2)],
  ]
  return [...today, ...yesterday, midnight - 2 * DAY + 20 * 60 * MINUTE].map((executeTime, at) => {
    const [sceneName, executeStatus, ...executeDetails] = kinds[at % kinds.length] ?? ['', 2]
    const executePlatform = sceneName === 'Weekday lights' && at < kinds.length ? 'local' : 'cloud'
    // Only the newest two runs are still in progress.
    const status = at > 1 && executeStatus < 2 ? 2 : executeStatus
    return {
      id: 915 - at,
      familyId: familyIds.mapleStreet,
      sceneName,
      executeTime: Math.floor(executeTime),
      executeStatus: status,
      executePlatform,
      executeDetails,
    }
  })
}
