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

/** Edition that this bundle was built for. Read it instead of the build flags, which are strings. */
export const edition: Edition = {
  region: buildFlags.mainland === 'true' ? 'mainland' : 'oversea',
  projectType: buildFlags.projectType,
  isOEM: buildFlags.isOEM,
  config: buildFlags.config,
}

export const isMainland = () => edition.region === 'mainland'

/**
 * Returns a plug-in's OEM flag: that of the edition if it has one, otherwise `own`, which the plug-in was built with.
 */
export const oemSwitch = (own: 'true' | 'false'): 'true' | 'false' => edition.isOEM ?? own
