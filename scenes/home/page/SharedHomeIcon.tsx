import {Icon} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getLabelProps} from '@app/ui/getLabelProps'
import {View} from 'react-native'

/** Icon that marks a home shared with the user by someone else. */
export function SharedHomeIcon() {
  const {colors} = usePluginTheme()
  return (
    <View role="img" {...getLabelProps(t('mobile_common_share'))}>
      <Icon name="home_icon_sharedhome" size={28} color={colors.c41} />
    </View>
  )
}
