import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ImageSourcePropType, StyleProp, ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {getKitImage} from './getKitImage'
import {Icon} from './Icon'
import {StateView} from './StateView'

export interface EmptyProps {
  /** "network" shows a loading error, undefined an empty state. */
  type?: 'network' | undefined
  image?: ImageSourcePropType | undefined
  title?: string | undefined
  message?: string | undefined
  /** Called by the retry button, which is shown only if this is set. */
  onPress?: (() => void) | undefined
  elementId?: string | undefined
  style?: StyleProp<ViewStyle>
}

export function Empty({type, image, title, message, onPress, elementId, style}: EmptyProps) {
  const {colors} = usePluginTheme()
  const buttonProps = {button: t('smart_rules_page_refresh'), onPress, elementId}
  if (type === 'network')
    return (
      <StateView
        {...buttonProps}
        image={<Icon name="common_pic_404" size={150} color={colors.c112} />}
        message={t('common_network_anomaly')}
        style={style}
      />
    )
  const source = image ?? getKitImage('mobile_common_pic_cleandaily')
  return (
    <StateView
      {...buttonProps}
      image={<Image source={source} size={150} style={{tintColor: colors.c112}} />}
      title={title}
      message={message}
      style={style}
    />
  )
}
