import {Icon} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {named} from '@app/ui/named'
import {View} from 'react-native'

/** Icon that marks a home shared with the user by someone else. */
export function SharedHome() {
  const {colors} = usePluginTheme()
  return (
    <View role="img" {...named(t('mobile_common_share'))}>
      <Icon name="home_icon_sharedhome" size={28} color={colors.c41} />
    </View>
  )
}
