import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/pictures'

interface MatchLineProps {
  text: string
  /** The sheet that the line opens is there. */
  isOpen: boolean
  /** Only several conditions can combine in different ways. */
  onPress: (() => void) | undefined
}

/** Says above a list of conditions how they combine. */
export const MatchLine = ({text, isOpen, onPress}: MatchLineProps) => (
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
