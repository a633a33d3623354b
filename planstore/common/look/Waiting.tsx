/*
 * Centers a spinner in a box with a height of 120, which holds some space until the rows arrive.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'

/** Stands where a list will be. */
export const Waiting = () => (
  <View style={styles.waiting}>
    <Spinner color={usePluginTheme().colors.c10} />
  </View>
)

const styles = StyleSheet.create({waiting: {height: 120, alignItems: 'center', justifyContent: 'center'}})
