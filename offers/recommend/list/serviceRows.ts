import type {ServiceOffer} from '../../shared/readOffer'

export interface ServiceRow {
  row: 'active' | 'offered' | 'dataPlan'
  offer: ServiceOffer
}

/** How each service is shown: a data plan by what is left of it, else one in use, or one to be had. */
export const serviceRows = (offers: readonly ServiceOffer[]): ServiceRow[] =>
  offers.map(offer => {
    if (offer.kind === 'networkCardStrategy') return {row: 'dataPlan', offer}
    return {row: ['notExist', 'expired'].includes(offer.status ?? '') ? 'offered' : 'active', offer}
  })
