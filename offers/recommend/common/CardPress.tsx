import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet} from 'react-native'

interface CardPressProps {
  /** All texts on the card, which form its accessibility label. */
  words: readonly string[]
  elementId: string
  onPress(): void
}

/**
 * Pressable that fills a card behind its content. The card's own buttons are its siblings rather than its children,
 * since screen readers skip what is inside a button.
 */
export const CardPress = ({words, ...press}: CardPressProps) => (
  <TouchableView {...press} aria-label={words.filter(Boolean).join(', ')} style={StyleSheet.absoluteFill} />
)
