import type {ServiceOffer} from '../../shared/parseOffer'
import type {Mode} from '../core/cardImages'
import type {CardLook} from './getCardLook'

export interface CardProps {
  service: ServiceOffer
  mode: Mode
  look: CardLook
  title: string
  text: string
  /** Text of the badge, empty if there is none. */
  badge: string
  isRTL: boolean
  elementId: string
  onPress(): void
}
