import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet, View} from 'react-native'

/** Page indicator for a row of cards, always from left to right like the cards themselves. */
export function PagerDots({count, current}: {count: number; current: number}) {
  const {c52, c203} = usePluginTheme().colors
  return (
    <DirectedView rtl={false} style={styles.dots}>
      {Array.from({length: count}, (_, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: dots have no identity besides their index
          key={place}
          style={[styles.dot, place === current ? [styles.current, {backgroundColor: c203}] : {backgroundColor: c52}]}
        />
      ))}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 12},
  dot: {width: 5, height: 5, borderRadius: 2.5},
  current: {width: 16},
})
