import type {ServiceOffer} from '../../shared/parseOffer'
import type {Mode} from '../core/cardImages'
import type {getCardLook} from './getCardLook'

export interface CardProps {
  service: ServiceOffer
  mode: Mode
  look: ReturnType<typeof getCardLook>
  title: string
  text: string
  /** Text of the badge, empty if there is none. */
  badge: string
  isRTL: boolean
  elementId: string
  onPress(): void
}
