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
  const isNetwork = type === 'network'
  const tint = {tintColor: colors.c112}
  return (
    <StateView
      image={
        isNetwork ? (
          <Icon name="common_pic_404" size={150} color={colors.c112} />
        ) : (
          <Image source={image ?? getKitImage('mobile_common_pic_cleandaily')} size={150} style={tint} />
        )
      }
      title={isNetwork ? undefined : title}
      message={isNetwork ? t('common_network_anomaly') : message}
      button={t('smart_rules_page_refresh')}
      onPress={onPress}
      elementId={elementId}
      style={style}
    />
  )
}
