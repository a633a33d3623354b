import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {navigationBarHeight} from '@app/ui/metrics'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'

/** Loading overlay for a screen. It leaves the header uncovered, so that the user can still go back. */
export function SpinnerOverlay({background}: {background: string}) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  return (
    <View style={[styles.layer, {top: top + navigationBarHeight, backgroundColor: background}]}>
      <Spinner size={20} color={colors.c10} />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
