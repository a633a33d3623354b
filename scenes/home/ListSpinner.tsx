import {LLoading} from '@app/kits/lkit/LLoading'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'

/** Loading indicator displayed in place of a list, so that the rest of the screen remains usable. */
export function ListSpinner({height}: {height: number}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.area, {height}]}>
      <LLoading.Spin color={colors.c10} />
    </View>
  )
}

const styles = StyleSheet.create({area: {alignItems: 'center', justifyContent: 'center'}})
