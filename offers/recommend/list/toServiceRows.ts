import type {ServiceOffer} from '../../shared/parseOffer'

export interface ServiceRow {
  row: 'active' | 'offered' | 'dataPlan'
  offer: ServiceOffer
}

/**
 * Picks the card for each service: `dataPlan` for mobile data, `offered` if the service has expired or was never
 * bought, `active` otherwise.
 */
export const toServiceRows = (offers: readonly ServiceOffer[]): ServiceRow[] =>
  offers.map(offer => {
    if (offer.kind === 'networkCardStrategy') return {row: 'dataPlan', offer}
    return {row: ['notExist', 'expired'].includes(offer.status ?? '') ? 'offered' : 'active', offer}
  })
