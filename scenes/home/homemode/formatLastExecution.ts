import {t} from '@app/runtime/i18n/t'
import {serverNow} from '@app/runtime/request/requestTime'
import dayjs, {type Dayjs} from 'dayjs'
import {parseDate} from '../../core/parseDate'
import type {ArmedExecuteStatus} from '../../core/services/armedServices'

/** Translation keys by `triggerType` and `executeStatus`. */
const actions: Record<string, Record<string, string> | undefined> = {
  manual: {armed: 'smart_scene_action_log_manual_arm', disarmed: 'smart_scene_action_log_manual_disarm'},
  auto: {armed: 'smart_scene_action_log_auto_arm', disarmed: 'smart_scene_action_log_auto_disarm'},
}

/** Two no-break spaces. */
const GAP = '\u00a0\u00a0'

/**
 * Formats when and how the home was last armed or disarmed, such as "Today  07:30:00    Manually enabled Armed mode".
 */
export function formatLastExecution(status: ArmedExecuteStatus, now: Dayjs = dayjs(serverNow())): string {
  const {executeTime, triggerType = '', executeStatus = ''} = status
  const time = parseDate(executeTime)
  const timeText = time.isValid() ? formatDay(time, now) + GAP + time.format('HH:mm:ss') : ''
  const actionKey = actions[triggerType]?.[executeStatus]
  const actionText = actionKey ? t(actionKey) : ''
  return [timeText, actionText].filter(Boolean).join(GAP + GAP)
}

function formatDay(time: Dayjs, now: Dayjs): string {
  if (time.isSame(now, 'day')) return t('common_today')
  if (time.isSame(now.subtract(1, 'day'), 'day')) return t('common_yesterday')
  return time.format('YYYY-MM-DD')
}
