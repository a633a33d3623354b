import {session} from '@app/runtime/session'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {View} from 'react-native'

/** A view on a page of the app that only signed-in users see. */
export function ServiceSampleStrip() {
  const {colors} = usePluginTheme()
  return (
    <View style={{flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: colors.c43}}>
      <AppText color={colors.c40}>Services of {session.username}</AppText>
    </View>
  )
}
