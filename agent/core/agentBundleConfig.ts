import {edition, isMainland} from '@app/runtime/edition'

const flag = (isOn: boolean) => (isOn ? 'true' : 'false')

/** Names and switches of this plug-in. Flags are texts. */
export const agentBundleConfig = {
  moduleKey: 'ZUZedoz',
  mainland: flag(isMainland()),
  isOEM: flag(edition.isOEM),
  /** Last folder of the remote pictures. */
  resourcePath: 'app',
} as const

/** Where the plug-in's own pages open in a container. */
export const viewers = {image: 'AgentImagePage', video: 'AgentVideoPage', file: 'OpenFilePage'} as const
