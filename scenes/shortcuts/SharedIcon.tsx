import {Image} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {getRemoteSourceUri} from '../core/images'

/** Icon for a home or a device that another user shares. */
export const SharedIcon = () => (
  <Image source={getRemoteSourceUri('home_icon_shareddevice')} size={25} aria-label={t('mobile_common_share')} />
)
