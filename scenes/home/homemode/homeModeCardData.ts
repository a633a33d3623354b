import type {ArmedGroup} from '../../core/services/armedServices'

/** Data of the home mode card, as displayed and cached. */
export type HomeModeCardData = ReturnType<typeof toHomeModeCardData>

/** Converts the server's home mode data, any part of which may be missing. */
export function toHomeModeCardData({armed, disarmed, schedule, existSelectedDevice}: ArmedGroup = {}) {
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
