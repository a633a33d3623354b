import {buildFlags} from './buildFlags'
import type {EditionConfig} from './editionConfig'

export interface Edition {
  region: 'mainland' | 'oversea'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  /** Overrides the OEM flag of every plug-in. */
  isOEM?: 'true' | 'false' | undefined
  /** Shared by all plug-ins. */
  config: EditionConfig
}

/** Edition that the bundle runs in. Use it instead of `buildFlags`. */
export const edition: Edition = {
  region: buildFlags.mainland === 'true' ? 'mainland' : 'oversea',
  projectType: buildFlags.projectType,
  isOEM: buildFlags.isOEM,
  config: buildFlags.config,
}

export const isMainland = () => edition.region === 'mainland'

/** Returns the edition's OEM flag, or else `pluginFlag`, the one that the plug-in was built with. */
export const getOemFlag = (pluginFlag: 'true' | 'false'): 'true' | 'false' => edition.isOEM ?? pluginFlag
