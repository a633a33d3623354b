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
  // It adds sales tax to what it sells.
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

/** What the build of the chosen edition would have set. The phone itself stands for all hosts of the makers. */
export function buildFlagsOf({edition, isOEM}: Pick<Settings, 'edition' | 'isOEM'>): ChosenFlags {
  const {config, ...flags} = editions[edition]
  const {origin} = location
  return {
    ...flags,
    ...(isOEM !== 'own' && {isOEM}),
    config: {
      ...config,
      defaultFrontHost: origin,
      // Apps under a brand of their own bring their terms along.
      cloudStorageProtocol: [{default: `${origin}/pages/userStorageStrategy`}],
      mainlandRequestHosts: {release: origin, functionTest: origin, development: origin},
    },
  }
}
