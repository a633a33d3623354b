import type {ServiceOffer} from '../../shared/parseOffer'

export interface RowProps {
  offer: ServiceOffer
  /** Prefix of the analytics IDs, which names the page. */
  elementId: string
  /** Opens a link for the camera. */
  open(link: string): void
  /** Opens the settings of event snapshots, which must not receive an empty product ID. */
  openSnapshotSettings(link: string): void
}
