import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import {useGoBackOrExit} from '../core/navigation'

/** Loading screen shown until it is known which screen to open. The user can already go back. */
export function LandingPlaceholder() {
  const {colors} = usePluginTheme()
  const leave = useGoBackOrExit()
  return (
    <View style={[styles.page, {backgroundColor: colors.c43}]}>
      <Header onBackPress={leave} />
      <View style={styles.middle}>
        <Spinner size={30} color={colors.c10} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 100},
})
