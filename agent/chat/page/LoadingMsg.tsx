import {Animation} from '@app/ui/Animation'
import {StyleSheet, View} from 'react-native'
import {animations} from '../../core/animations'

/** Placeholder for an answer that isn't streamed. */
export function LoadingMsg() {
  return (
    <View style={styles.row}>
      <Animation source={animations.ai_assistant_dalog_thinking} style={styles.dots} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {height: 38, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16},
  dots: {width: 40, height: 10},
})
