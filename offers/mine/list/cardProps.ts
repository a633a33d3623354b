import type {ServiceOffer} from '../../shared/readOffer'
import type {Mode} from '../core/pictures'
import type {cardLook} from './cardLook'

export interface CardProps {
  offer: ServiceOffer
  mode: Mode
  look: ReturnType<typeof cardLook>
  title: string
  text: string
  /** Empty without one. */
  badge: string
  isRTL: boolean
  elementId: string
  onPress(): void
}
