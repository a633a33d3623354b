import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet} from 'react-native'

interface CardPressProps {
  /** All that the card says. */
  words: readonly string[]
  elementId: string
  onPress(): void
}

/**
 * Takes the taps of a card from below what the card draws. Buttons of its own lie beside it: a phone hides what stands in a
 * button.
 */
export const CardPress = ({words, ...press}: CardPressProps) => (
  <TouchableView {...press} aria-label={words.filter(Boolean).join(', ')} style={StyleSheet.absoluteFill} />
)
