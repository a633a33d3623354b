import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet, View} from 'react-native'

/** Page indicator for a row of cards, always from left to right like the cards themselves. */
export function PagerDots({count, current}: {count: number; current: number}) {
  const {c52, c203} = usePluginTheme().colors
  return (
    <DirectedView rtl={false} style={styles.dots}>
      {Array.from({length: count}, (_, index) => {
        const isCurrent = index === current
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: dots have no identity besides their index
            key={index}
            style={[styles.dot, {backgroundColor: isCurrent ? c203 : c52}, isCurrent && styles.current]}
          />
        )
      })}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 12},
  dot: {width: 5, height: 5, borderRadius: 2.5},
  current: {width: 16},
})
