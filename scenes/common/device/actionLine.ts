import {t} from '@app/runtime/i18n/t'
import type {PictureSource} from '@app/runtime/remotePictures'
import type {ExteriorItem} from '../../core/types'
import {actionPicture} from '../scene/scenePicture'
import {actionCode} from './actionCode'
import {actionMap} from './actionMap'
import {keepUnit} from './keepUnit'

interface Setting {
  key: string
  value: unknown
  exterior?: ExteriorItem | undefined
}

/** Returns the text and image of an action's setting, as shown in lists and in the log. */
export function actionLine({key, value, exterior}: Setting): {text: string; picture?: PictureSource | undefined} {
  const totalKey = actionCode(key, value)
  return {
    text: keepUnit(exterior?.title || (key === 'show' ? String(value) : actionText(totalKey))),
    picture: actionPicture({key, totalKey, icon: exterior?.icon, iconIdentifier: exterior?.iconIdentifier}),
  }
}

/** Returns the translated name of an event, state or setting in `actionMap`. */
export function actionText(code: string): string {
  const {multiLanKey} = actionMap[code] ?? {}
  return multiLanKey ? t(multiLanKey) : ''
}
