import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {t} from '@app/runtime/i18n/t'
import type {PictureSource} from '@app/runtime/remotePictures'
import {getRemoteSourceUri, pictureOf} from '../core/pictures'
import type {RunAction} from './runLog'

interface ActionFace {
  title: string
  picture?: PictureSource | undefined
}

/**
 * Returns the title and icon of an action: those of the device or scene, of do not disturb, or of the home, which is
 * shown by its name.
 */
export function actionFace({entityType, name = '', icon, properties}: RunAction, homeName: string): ActionFace {
  if (entityType === 'USER') {
    const quiet = properties?.DND
    if (quiet === undefined) return {title: homeName, picture: getRemoteSourceUri('smart_mode_home_mode_switch')}
    return quiet === 'on'
      ? {title: t('smart_scene_action_dnd_on'), picture: getRemoteSourceUri('smart_mode_mute_off')}
      : {title: t('smart_scene_action_dnd_off'), picture: getRemoteSourceUri('smart_mode_mute')}
  }
  const picture = pictureOf(transformIconKey(icon))
  return {
    title: name,
    picture: entityType === 'DEVICE' ? (picture ?? getRemoteSourceUri('common_devicedefaulticon_ipc')) : picture,
  }
}
