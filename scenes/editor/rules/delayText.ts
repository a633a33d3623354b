import {t} from '@app/runtime/i18n/t'
import type {Delay} from '../../core/types'

/** When an action starts: "This action will start after 1min30s." */
export function delayText({minute, second}: Delay = {minute: 0, second: 0}, isFirst: boolean): string {
  const parts = [
    minute ? minute + t('smart_scene_settings_minute_common') : '',
    second ? second + t('smart_scene_settings_second_common') : '',
  ]
  if (minute || second)
    // A unit may end with a point, as the sentence does.
    return t('smart_scene_settings_action_start_after', {param0: parts.join('')}).replace(/\.\.$/, '.')
  return t(isFirst ? 'smart_scene_settings_action_start_immediately' : 'smart_scene_settings_action_start')
}
