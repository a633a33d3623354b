import {type EditionConfig, regionalEdition} from './editionConfig'

export interface BuildFlags {
  mainland: 'true' | 'false'
  /** Turns the OEM switch of every plug-in; unless set, each has the one that it was built with. */
  isOEM?: 'true' | 'false'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  config: EditionConfig
}

/** What a release sets for its edition. */
export const releaseFlags: BuildFlags = {
  mainland: 'false',
  projectType: 'Base',
  config: regionalEdition,
}
