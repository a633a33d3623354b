import type {BuildFlags} from '@app/runtime/edition/releaseFlags'
import type {Settings} from './types'

type ChosenFlags = Partial<Omit<BuildFlags, 'config'>> & {config?: Partial<BuildFlags['config']>}

const editions: Record<Settings['edition'], ChosenFlags> = {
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

/**
 * Returns the flags that a build of the chosen edition would have set. All server addresses point to the simulated
 * phone.
 */
export function buildFlagsOf({edition, isOEM}: Pick<Settings, 'edition' | 'isOEM'>): ChosenFlags {
  const {config, ...flags} = editions[edition]
  const {origin} = location
  return {
    ...flags,
    ...(isOEM !== 'own' && {isOEM}),
    config: {
      ...config,
      defaultFrontHost: origin,
      // OEM apps link to their own terms for cloud storage.
      cloudStorageProtocol: [{default: `${origin}/pages/userStorageStrategy`}],
      mainlandRequestHosts: {release: origin, functionTest: origin, development: origin},
    },
  }
}
