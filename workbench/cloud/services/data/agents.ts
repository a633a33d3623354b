interface Agent {
  /** What the camera's own service says; 'refused': it gives no answer. */
  check?: {location: string; eventGroups?: {eventGroup: string}[]} | 'refused'
  /** How the user set it up; with a channel, for that one alone. */
  config?: {channelId?: string; status: string; sceneName?: string; scene: string}
}

const groups = (...names: string[]) => names.map(eventGroup => ({eventGroup}))

/** The scene agents of the household's cameras. All others have none. */
export const agents: Record<string, Agent> = {
  d1: {
    check: {
      location: 'ENTRANCE_MONITORING',
      eventGroups: groups('PACKAGE_EVENT_GROUP', 'VEHICLE_EVENT_GROUP', 'MIGRATION_FALLBACK_EVENT_GROUP'),
    },
    config: {status: 'EXISTED', sceneName: 'Front door', scene: 'ENTRANCE_MONITORING'},
  },
  d2: {config: {channelId: '2', status: 'EXISTED', scene: 'YARD_MONITORING'}},
  // A place that no version of the app knows.
  d9: {check: {location: 'ATTIC'}, config: {status: 'NONE', scene: 'STORE_MONITORING'}},
  c1: {check: 'refused'},
}
