import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/images'

interface MatchTypeRowProps {
  text: string
  /** Whether the sheet for choosing the match type is open. */
  isOpen: boolean
  /** Undefined when the match type can't be changed, for example because there is only one condition. */
  onPress: (() => void) | undefined
}

/** Line above a list of conditions that says whether any or all of them must be met. */
export const MatchTypeRow = ({text, isOpen, onPress}: MatchTypeRowProps) => (
  <Flex elementId="custom_condition_switchMathcType_25271b" onPress={onPress} style={styles.line}>
    <Text style={styles.text}>{text}</Text>
    {onPress && (
      <Image source={getVelariImageUri(`smart_scene_condition_btn_${isOpen ? 'unfold' : 'fold'}`)} size={20} />
    )}
  </Flex>
)

const styles = StyleSheet.create({
  line: {alignSelf: 'flex-start', marginHorizontal: 12.5, marginBottom: 12, gap: 4},
  text: {flexShrink: 1, fontWeight: 'bold'},
})
