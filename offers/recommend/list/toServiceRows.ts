import type {ServiceOffer} from '../../shared/parseOffer'

export interface ServiceRow {
  /** Card to show. `dataPlan` is for mobile data. */
  row: 'active' | 'offered' | 'dataPlan'
  offer: ServiceOffer
}

/** Returns the card for a service: `offered` if the service has expired or was never bought. */
function getRow({kind, status}: ServiceOffer): ServiceRow['row'] {
  if (kind === 'networkCardStrategy') return 'dataPlan'
  return status === 'notExist' || status === 'expired' ? 'offered' : 'active'
}

/** Picks the card for each service. */
export const toServiceRows = (offers: readonly ServiceOffer[]): ServiceRow[] =>
  offers.map(offer => ({row: getRow(offer), offer}))
