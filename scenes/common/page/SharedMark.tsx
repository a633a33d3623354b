import {Image} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {getRemoteSourceUri} from '../../core/pictures'

/** Marks a home or a device that somebody else shares with the user. */
export const SharedMark = () => (
  <Image source={getRemoteSourceUri('home_icon_shareddevice')} size={25} aria-label={t('mobile_common_share')} />
)
