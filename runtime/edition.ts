import {buildFlags} from './buildFlags'
import type {EditionConfig} from './releaseFlags'

export interface Edition {
  region: 'mainland' | 'oversea'
  isOEM: boolean
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  /** One record for all plug-ins. */
  config: EditionConfig
}

/** The edition that this script was built for. The one place that reads the build's text flags. */
export const edition: Edition = {
  region: buildFlags.mainland === 'true' ? 'mainland' : 'oversea',
  isOEM: buildFlags.isOEM === 'true',
  projectType: buildFlags.projectType,
  config: buildFlags.config,
}

export const isMainland = () => edition.region === 'mainland'
