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
export function formatActionSetting({key, value, exterior}: Setting): {
  text: string
  image?: RemoteImageSource | undefined
} {
  const totalKey = getActionCode(key, value)
  return {
    text: isolateValueInRtl(exterior?.title || (key === 'show' ? String(value) : getActionName(totalKey))),
    image: getActionIcon({key, totalKey, icon: exterior?.icon, iconIdentifier: exterior?.iconIdentifier}),
  }
}

/** Returns the translated name of an event, state or setting in `actionMap`. */
export function getActionName(code: string): string {
  const {multiLanKey} = actionMap[code] ?? {}
  return multiLanKey ? t(multiLanKey) : ''
}
