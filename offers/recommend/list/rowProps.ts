import type {ServiceOffer} from '../../shared/parseOffer'

export interface RowProps {
  offer: ServiceOffer
  /** Prefix of the analytics IDs, which names the page. */
  elementId: string
  /** Opens a link for the camera. */
  open(link: string): void
  /** Opens a service's settings. Leaves out an empty product ID, which the settings page must not receive. */
  openSettings(link: string): void
}
