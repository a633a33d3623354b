import {t} from '@app/runtime/i18n/t'
import type {Delay} from '../../core/types'

/** Describes when an action starts, for example "This action will start after 1min30s." */
export function formatDelay({minute, second}: Delay = {minute: 0, second: 0}, isFirst: boolean): string {
  if (!minute && !second)
    return t(isFirst ? 'smart_scene_settings_action_start_immediately' : 'smart_scene_settings_action_start')

  const minutes = minute ? minute + t('smart_scene_settings_minute_common') : ''
  const seconds = second ? second + t('smart_scene_settings_second_common') : ''
  const sentence = t('smart_scene_settings_action_start_after', {param0: minutes + seconds})
  // Abbreviated units can end with a period, which would double the one at the end of the sentence.
  return sentence.replace(/\.\.$/, '.')
}
