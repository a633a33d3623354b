import {transformIconKey} from '@app/kits/scene/transformIconKey'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageSource} from '../core/images'
import type {HomepageEntry} from './homepageEntries'

/** Icons that the home mode and recommended scenes have on the homepage instead of their own. */
const homepageIcons: Record<string, Record<string, string>> = {
  armed: {
    smart_mode_custom_armed: 'smart_recommand_armed',
    smart_mode_custom_disarmed: 'smart_recommand_disarmed',
  },
  recommend: {
    home_control_icon_guandeng: 'smart_recommend_title_list_icon_close_light',
    home_control_icon_shuijiao: 'smart_recommend_title_list_icon_sleep',
  },
}

export function getEntryIcon({smartType, picture}: HomepageEntry): RemoteImageSource | undefined {
  const iconsOfType = homepageIcons[smartType]
  if (!iconsOfType) return getImageSource(transformIconKey(picture))
  return getImageSource(iconsOfType[picture] ?? picture)
}
