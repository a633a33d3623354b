import {Icon} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {named} from '@app/ui/named'
import {View} from 'react-native'

/** Marks a home that somebody else shares with the user. */
export function SharedHome() {
  const {colors} = usePluginTheme()
  return (
    <View role="img" {...named(t('mobile_common_share'))}>
      <Icon name="home_icon_sharedhome" size={28} color={colors.c41} />
    </View>
  )
}
