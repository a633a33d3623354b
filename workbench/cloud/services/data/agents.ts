import {byDeviceId} from '../../household/sampleCameras'

interface Agent {
  /** Response about the camera's own agent, or 'refused' if the request fails. */
  check?: {location: string; eventGroups?: {eventGroup: string}[]} | 'refused'
  /** User's configuration of the agent. With a `channelId`, it only applies to this channel. */
  config?: {channelId?: string; status: string; sceneName?: string; scene: string}
}

const createEventGroups = (...names: string[]) => names.map(eventGroup => ({eventGroup}))

/** AI agents of cameras, by device ID. Cameras that aren't listed have none. */
export const agents = byDeviceId<Agent>({
  frontDoor: {
    check: {
      location: 'ENTRANCE_MONITORING',
      eventGroups: createEventGroups('PACKAGE_EVENT_GROUP', 'VEHICLE_EVENT_GROUP', 'MIGRATION_FALLBACK_EVENT_GROUP'),
    },
    config: {status: 'EXISTED', sceneName: 'Front door', scene: 'ENTRANCE_MONITORING'},
  },
  recorder: {config: {channelId: '2', status: 'EXISTED', scene: 'YARD_MONITORING'}},
  // Location that the app doesn't know, and must show as "Other".
  hallway: {check: {location: 'ATTIC'}, config: {status: 'NONE', scene: 'STORE_MONITORING'}},
  withoutPlan: {check: 'refused'},
})
