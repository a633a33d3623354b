import {buildFlags} from './buildFlags'
import type {EditionConfig} from './editionConfig'

export interface Edition {
  region: 'mainland' | 'oversea'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  /** Takes the place of every plug-in's own OEM switch. */
  isOEM?: 'true' | 'false' | undefined
  /** One record for all plug-ins. */
  config: EditionConfig
}

/** The edition that this script was built for. The one place that reads the build's text flags. */
export const edition: Edition = {
  region: buildFlags.mainland === 'true' ? 'mainland' : 'oversea',
  projectType: buildFlags.projectType,
  isOEM: buildFlags.isOEM,
  config: buildFlags.config,
}

export const isMainland = () => edition.region === 'mainland'

/** The OEM switch of a plug-in that is built with `own`. */
export const oemSwitch = (own: 'true' | 'false'): 'true' | 'false' => edition.isOEM ?? own
