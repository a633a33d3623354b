import {session} from '@app/runtime/session'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {View} from 'react-native'

/** View embedded in a page of the host app, for signed-in users only. */
export function ServiceSampleEmbeddedView() {
  const {colors} = usePluginTheme()
  return (
    <View style={{flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: colors.c43}}>
      <AppText color={colors.c40}>Services for {session.username}</AppText>
    </View>
  )
}
