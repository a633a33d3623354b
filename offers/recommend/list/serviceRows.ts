import type {ServiceOffer} from '../../shared/readOffer'

export interface ServiceRow {
  row: 'active' | 'offered' | 'dataPlan'
  offer: ServiceOffer
}

/**
 * Picks the card for each service: `dataPlan` for mobile data, `offered` if the service is expired or was never bought,
 * `active` otherwise.
 */
export const serviceRows = (offers: readonly ServiceOffer[]): ServiceRow[] =>
  offers.map(offer => {
    if (offer.kind === 'networkCardStrategy') return {row: 'dataPlan', offer}
    return {row: ['notExist', 'expired'].includes(offer.status ?? '') ? 'offered' : 'active', offer}
  })
