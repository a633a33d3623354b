import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {StyleSheet} from 'react-native'
import {tintColor} from '../../common/scene/tintColor'
import {useApp} from '../../core/appModel'
import {getVelariImageUri} from '../../core/images'

/** Bar that shows when the home was last armed or disarmed. A tap opens the log. */
export function ArmExecutionBar({text, onPress}: {text: string | undefined; onPress(): void}) {
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  if (!text) return null
  return (
    <TouchableView elementId="recommend_onclickExecutionLogBtn_abc003" onPress={onPress} style={styles.bar}>
      <Text size={12} color={tintColor} numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      <Image source={getVelariImageUri('icon_arror_brandcolor')} size={15} style={[{tintColor}, imageFlipStyle]} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    // High enough for two lines, so that a longer text doesn't shift the buttons below.
    minHeight: 36,
    paddingHorizontal: 12,
    gap: 8,
    borderRadius: 10,
    backgroundColor: `${tintColor}1A`,
  },
  text: {flex: 1},
})
