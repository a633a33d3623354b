import {isMainland, oemSwitch} from '@app/runtime/edition/edition'

/** Names and switches of this plug-in. Flags are texts. */
export const agentBundleConfig = {
  moduleKey: 'ZUZedoz',
  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return oemSwitch('true')
  },
  /** Last folder of the remote pictures. */
  resourcePath: 'app',
} as const

/** Where the plug-in's own pages open in a container. */
export const viewers = {image: 'AgentImagePage', video: 'AgentVideoPage', file: 'OpenFilePage'} as const
