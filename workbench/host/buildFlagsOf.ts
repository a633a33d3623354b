import type {BuildFlags} from '@app/runtime/releaseFlags'
import type {Settings} from './types'

type ChosenFlags = Partial<Omit<BuildFlags, 'config'>> & {config?: Partial<BuildFlags['config']>}

const editions: Record<Settings['edition'], ChosenFlags> = {
  oversea: {},
  mainland: {mainland: 'true'},
  oem: {isOEM: 'true', projectType: 'OEM', config: {brandName: 'Nordlys', themeColor: '#2F6FDE'}},
  partner: {projectType: 'Kolvetra', config: {brandName: 'Kolvetra', themeColor: '#C8102E'}},
}

/** What the build of an edition would have set. */
export const buildFlagsOf = (edition: Settings['edition']): ChosenFlags => editions[edition]
