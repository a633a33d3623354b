import type {BuildFlags} from '@app/runtime/edition/releaseFlags'
import type {PhoneSettings} from './types'

type BuildFlagOverrides = Partial<Omit<BuildFlags, 'config'>> & {config?: Partial<BuildFlags['config']>}

const editionFlags: Record<PhoneSettings['edition'], BuildFlagOverrides> = {
  oversea: {},
  mainland: {mainland: 'true'},
  oem: {
    isOEM: 'true',
    projectType: 'OEM',
    config: {
      brandName: 'Nordlys',
      cloudServiceName: 'Nordlys Cloud',
      themeColor: '#2F6FDE',
      appCode: 'nordlys',
      project: 'nordlys',
    },
  },
  // An OEM edition that adds sales tax to its prices.
  taxes: {
    isOEM: 'true',
    projectType: 'OEM',
    config: {
      brandName: 'Plexa',
      cloudServiceName: 'Plexa Cloud',
      themeColor: '#0E8F6E',
      appCode: 'Trumikqatab7301',
      project: 'plexa',
      enabledSupportBuy: 'true',
      enabledPointCard: 'true',
      freeOrvelProtect: 'true',
    },
  },
  partner: {
    projectType: 'Kolvetra',
    config: {brandName: 'Kolvetra', themeColor: '#C8102E', appCode: 'kolvetra', project: 'kolvetra'},
  },
}

/** Returns the flags that a build of the chosen edition would have set, but with URLs of the simulated server. */
export function getBuildFlags({edition, isOEM}: Pick<PhoneSettings, 'edition' | 'isOEM'>): BuildFlagOverrides {
  const {config, ...flags} = editionFlags[edition]
  const {origin} = location
  return {
    ...flags,
    ...(isOEM !== 'own' && {isOEM}),
    config: {
      ...config,
      defaultFrontHost: origin,
      ...(flags.projectType === 'OEM' && {
        cloudStorageProtocol: [{default: `${origin}/pages/userStorageStrategy`}],
      }),
      mainlandRequestHosts: {release: origin, functionTest: origin, development: origin},
    },
  }
}
