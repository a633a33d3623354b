import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'

/** Spinner in place of a list that is loading. */
export const ListSpinner = () => (
  <View style={styles.waiting}>
    <Spinner color={usePluginTheme().colors.c10} />
  </View>
)

const styles = StyleSheet.create({waiting: {height: 120, alignItems: 'center', justifyContent: 'center'}})
