import {getOemFlag, isMainland} from '@app/runtime/edition/edition'

/** Names and flags of this plug-in. Flags are strings. */
export const agentBundleConfig = {
  moduleKey: 'ZUZedoz',
  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return getOemFlag('true')
  },
  /** Folder of the remote images inside the plug-in's folder. */
  resourcePath: 'app',
} as const

/** Component names of the viewers, for opening them in a container of their own. */
export const viewerComponentNames = {image: 'AgentImagePage', video: 'AgentVideoPage', file: 'OpenFilePage'} as const
