import {LLoading} from '@app/kits/lkit/LLoading'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'

/** Stands where a list will be. All around it stays in use, however long the server takes. */
export function Waiting({height}: {height: number}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.area, {height}]}>
      <LLoading.Spin color={colors.c10} />
    </View>
  )
}

const styles = StyleSheet.create({area: {alignItems: 'center', justifyContent: 'center'}})
