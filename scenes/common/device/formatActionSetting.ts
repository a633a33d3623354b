import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import type {ExteriorItem} from '../../core/types'
import {getActionIcon} from '../scene/getSceneImage'
import {actionMap} from './actionMap'
import {getActionCode} from './getActionCode'
import {isolateValueInRtl} from './isolateValueInRtl'

interface Setting {
  key: string
  value: unknown
  exterior?: ExteriorItem | undefined
}

/** Returns the text and image of an action's setting, as shown in lists and in the log. */
export function formatActionSetting(setting: Setting): {text: string; image?: RemoteImageSource | undefined} {
  const {key, value, exterior} = setting
  const {icon, iconIdentifier} = exterior ?? {}
  return {
    text: isolateValueInRtl(getSettingText(setting)),
    image: getActionIcon({key, totalKey: getActionCode(key, value), icon, iconIdentifier}),
  }
}

function getSettingText({key, value, exterior}: Setting): string {
  if (exterior?.title) return exterior.title
  // Under this key, a device's own plug-in stores the text itself.
  if (key === 'show') return String(value)
  return translateCode(getActionCode(key, value))
}

/** Returns the translated name of an event, state or setting in `actionMap`. */
export function translateCode(code: string): string {
  const {multiLanKey} = actionMap[code] ?? {}
  return multiLanKey ? t(multiLanKey) : ''
}
