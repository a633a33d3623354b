import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getActionIcon} from '../scene/getSceneImage'
import {actionMap} from './actionMap'
import {getActionCode} from './getActionCode'
import {isolateValueInRtl} from './isolateValueInRtl'
import {type ActionSetting, toDisplayItem} from './properties'

/** Returns the text and image of an action's setting, as shown in lists and in the log. */
export const formatActionSetting = (setting: ActionSetting): {text: string; image?: RemoteImageSource | undefined} => ({
  text: isolateValueInRtl(getSettingText(setting)),
  image: getActionIcon(toDisplayItem(setting)),
})

function getSettingText({key, value, exterior}: ActionSetting): string {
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
