import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {View, type ViewProps} from 'react-native'

export function Divider({style, ...rest}: ViewProps) {
  const {colors} = usePluginTheme()
  return <View {...rest} style={[{height: 1, backgroundColor: colors.c54}, style]} />
}
