import type {ServiceOffer} from '../../shared/readOffer'

export interface RowProps {
  offer: ServiceOffer
  /** How analytics ids begin: they name the page. */
  elementId: string
  /** Opens a link for the camera. */
  open(link: string): void
  /** Opens the settings of a service, which a missing product must not reach. */
  openSettings(link: string): void
}
