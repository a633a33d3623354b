import type {ServiceOffer} from '../../shared/readOffer'
import type {Mode} from '../core/pictures'
import type {cardLook} from './cardLook'

export interface CardProps {
  offer: ServiceOffer
  mode: Mode
  look: ReturnType<typeof cardLook>
  title: string
  text: string
  /** Text of the badge, empty if there is none. */
  badge: string
  isRTL: boolean
  elementId: string
  onPress(): void
}
