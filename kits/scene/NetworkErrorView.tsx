import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {StyleProp, TextStyle, ViewStyle} from 'react-native'
import {Icon} from './Icon'
import {StateView} from './StateView'

export interface NetworkErrorViewProps {
  height?: number
  style?: StyleProp<ViewStyle>
  errorMsg?: string | undefined
  onRefresh?: (() => void) | undefined
  imageStyle?: StyleProp<ViewStyle>
  btnBgStyle?: StyleProp<ViewStyle>
  btnTextStyle?: StyleProp<TextStyle>
  elementId?: string | undefined
}

/** Placeholder for content that failed to load. */
export function NetworkErrorView({
  height = 400,
  style,
  errorMsg = t('common_network_anomaly'),
  onRefresh,
  imageStyle,
  btnBgStyle,
  btnTextStyle,
  elementId = 'MVIntellgence_errorView_ref834',
}: NetworkErrorViewProps) {
  const {colors} = usePluginTheme()
  return (
    <StateView
      image={<Icon name="common_pic_404" size={150} color={colors.c112} style={imageStyle} />}
      message={errorMsg}
      button={t('smart_rules_page_refresh')}
      onPress={onRefresh}
      elementId={elementId}
      buttonStyle={btnBgStyle}
      buttonTextStyle={btnTextStyle}
      style={[{height}, style]}
    />
  )
}
