import type {EditionConfig} from './edition'

export interface BuildFlags {
  mainland: 'true' | 'false'
  isOEM: 'true' | 'false'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  config: EditionConfig
}

export const buildFlags: BuildFlags = {
  mainland: 'false',
  isOEM: 'false',
  projectType: 'Base',
  config: {brandName: 'Orvel', themeColor: '#F18D00', appCode: '', project: ''},
}
