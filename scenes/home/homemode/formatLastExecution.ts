import {t} from '@app/runtime/i18n/t'
import {serverNow} from '@app/runtime/request/requestTime'
import dayjs, {type Dayjs} from 'dayjs'
import {parseDate} from '../../core/parseDate'
import type {ArmedExecuteStatus} from '../../core/services/armedServices'

const actions: Record<string, string> = {
  manualarmed: 'smart_scene_action_log_manual_arm',
  manualdisarmed: 'smart_scene_action_log_manual_disarm',
  autoarmed: 'smart_scene_action_log_auto_arm',
  autodisarmed: 'smart_scene_action_log_auto_disarm',
}

/**
 * Formats when and how the home was last armed or disarmed, such as "Today  07:30:00    Manually enabled Armed mode".
 */
export function formatLastExecution(status: ArmedExecuteStatus, now: Dayjs = dayjs(serverNow())): string {
  const {executeTime, triggerType = '', executeStatus = ''} = status
  const time = parseDate(executeTime)
  const when = time.isValid() ? [formatDay(time, now), time.format('HH:mm:ss')].join('\u00a0\u00a0') : ''
  const action = actions[triggerType + executeStatus]
  return [when, action && t(action)].filter(Boolean).join('\u00a0\u00a0\u00a0\u00a0')
}

function formatDay(time: Dayjs, now: Dayjs): string {
  if (time.isSame(now, 'day')) return t('common_today')
  if (time.isSame(now.subtract(1, 'day'), 'day')) return t('common_yesterday')
  return time.format('YYYY-MM-DD')
}
