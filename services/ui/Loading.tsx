import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {scaleSize} from '@app/ui/metrics'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'

/** Fills its parent with a spinner in the middle, in the theme colour. */
export function Loading({size = 25}: {size?: number}) {
  const {colors} = usePluginTheme()
  return (
    <View role="status" style={styles.fill}>
      <Spinner size={scaleSize(size)} color={colors.c10} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'},
})
