import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {View, type ViewProps} from 'react-native'

export const Divider = ({style, ...rest}: ViewProps) => (
  <View {...rest} style={[{height: 1, backgroundColor: usePluginTheme().colors.c54}, style]} />
)
