import {session} from '@app/runtime/session'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'

/** Says which build is shown, on test hosts only. */
export const BuildTag = ({version}: {version: string}) =>
  session.isTestHost && (
    <View style={styles.tag}>
      <AppText style={styles.text}>{version}</AppText>
    </View>
  )

const styles = StyleSheet.create({
  tag: {position: 'absolute', start: 0, end: 0, bottom: 0, alignItems: 'center', pointerEvents: 'none'},
  text: {fontSize: 8, fontWeight: 'bold'},
})
