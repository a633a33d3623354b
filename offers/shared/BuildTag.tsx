import {session} from '@app/runtime/session'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'

/** Label with the version and build, shown only if the app uses a test server. */
export const BuildTag = ({build: {version, timestap}}: {build: {version: string; timestap: string}}) =>
  session.isTestHost && (
    <View style={styles.tag}>
      <AppText style={styles.text}>{`${version}_${timestap}`}</AppText>
    </View>
  )

const styles = StyleSheet.create({
  tag: {position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none'},
  text: {fontSize: 8, fontWeight: 'bold'},
})
