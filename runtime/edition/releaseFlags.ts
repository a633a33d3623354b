import {type EditionConfig, regionalEditionConfig} from './editionConfig'

export interface BuildFlags {
  mainland: 'true' | 'false'
  /** Overrides the OEM flag of every plug-in. If it isn't set, each plug-in uses the one that it was built with. */
  isOEM?: 'true' | 'false'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  config: EditionConfig
}

/** Flags of a release build. */
export const releaseFlags: BuildFlags = {
  mainland: 'false',
  projectType: 'Base',
  config: regionalEditionConfig,
}
