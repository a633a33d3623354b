import type {ArmedGroup} from '../../core/services/armedServices'
import type {Id} from '../../core/types'

/** Data of the home mode card, as displayed and cached. */
export interface HomeModeCardData {
  /** 'enable' if the home has the two scenes for arming and disarming it. */
  sceneEnable: 'enable' | 'disable'
  armSceneId: Id
  armName: string
  disarmSceneId: Id
  disarmName: string
  /** Whether the home has a schedule. */
  planEnable: boolean
  scheduleId: Id
  /** Whether the schedule is turned on. */
  planOpen: boolean
  existSelectedDevice: boolean
}

/** Converts the server's home mode data, any part of which may be missing. */
export function toHomeModeCardData({
  armed,
  disarmed,
  schedule,
  existSelectedDevice,
}: ArmedGroup = {}): HomeModeCardData {
  return {
    sceneEnable: armed?.sceneId ? 'enable' : 'disable',
    armSceneId: armed?.sceneId ?? '',
    armName: armed?.name ?? '',
    disarmSceneId: disarmed?.sceneId ?? '',
    disarmName: disarmed?.name ?? '',
    planEnable: Boolean(schedule),
    scheduleId: schedule?.scheduleId ?? '',
    planOpen: schedule?.enable ?? false,
    existSelectedDevice: existSelectedDevice ?? false,
  }
}
