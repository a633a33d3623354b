import type {CardLook} from './getCardLook'

export interface CardProps {
  look: CardLook
  title: string
  text: string
  /** Text of the badge, empty if there is none. */
  badge: string
  isRTL: boolean
  elementId: string
  onPress(): void
}
