import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet} from 'react-native'

interface CardPressableProps {
  /** All texts on the card, which form its accessibility label. */
  texts: readonly string[]
  elementId: string
  onPress(): void
}

/**
 * Pressable that fills a card behind its content. Other buttons on the card must be its siblings, since screen readers
 * skip what is inside a button.
 */
export const CardPressable = ({texts, ...press}: CardPressableProps) => (
  <TouchableView {...press} aria-label={texts.filter(Boolean).join(', ')} style={StyleSheet.absoluteFill} />
)
