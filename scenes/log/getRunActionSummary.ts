import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageSource, getRemoteSourceUri} from '../core/images'
import type {RunAction} from './runLog'

interface RunActionSummary {
  title: string
  image?: RemoteImageSource | undefined
}

/** Returns the title and icon of an action, usually those of its device or scene. */
export function getRunActionSummary(
  {entityType, name = '', icon, properties}: RunAction,
  homeName: string,
): RunActionSummary {
  if (entityType === 'USER') {
    const doNotDisturb = properties?.DND
    if (doNotDisturb === undefined) return {title: homeName, image: getRemoteSourceUri('smart_mode_home_mode_switch')}
    return doNotDisturb === 'on'
      ? {title: t('smart_scene_action_dnd_on'), image: getRemoteSourceUri('smart_mode_mute_off')}
      : {title: t('smart_scene_action_dnd_off'), image: getRemoteSourceUri('smart_mode_mute')}
  }
  const image = getImageSource(transformIconKey(icon))
  return {
    title: name,
    image: entityType === 'DEVICE' ? (image ?? getRemoteSourceUri('common_devicedefaulticon_ipc')) : image,
  }
}
