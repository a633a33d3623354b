export interface EditionConfig {
  brandName: string
  themeColor: string
  appCode: string
  project: string
  /** Folder of the scenes' remote pictures on the host of front resources. */
  sceneImageFolder: string
  [key: string]: unknown
}

export interface BuildFlags {
  mainland: 'true' | 'false'
  isOEM: 'true' | 'false'
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  config: EditionConfig
}

/** What a release sets for its edition. */
export const releaseFlags: BuildFlags = {
  mainland: 'false',
  isOEM: 'false',
  projectType: 'Base',
  config: {
    brandName: 'Orvel',
    themeColor: '#F18D00',
    appCode: '',
    project: '',
    sceneImageFolder: '/webfrontstatic/00000000000000000000000000000000_20230712/',
  },
}
