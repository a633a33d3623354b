import {transformIconKey} from '@app/kits/scene/transformIconKey'
import type {PictureSource} from '@app/runtime/remotePictures'
import {pictureOf} from '../core/pictures'
import type {HomeEntry} from './homeSort'

/** Icons that the home mode and recommended scenes have on the homepage instead of their own. */
const pictures: Record<string, Record<string, string>> = {
  armed: {
    smart_mode_custom_armed: 'smart_recommand_armed',
    smart_mode_custom_disarmed: 'smart_recommand_disarmed',
  },
  recommend: {
    home_control_icon_guandeng: 'smart_recommend_title_list_icon_close_light',
    home_control_icon_shuijiao: 'smart_recommend_title_list_icon_sleep',
  },
}

export function entryPicture({smartType, picture}: HomeEntry): PictureSource | undefined {
  const own = pictures[smartType]
  return pictureOf(own ? (own[picture] ?? picture) : transformIconKey(picture))
}
