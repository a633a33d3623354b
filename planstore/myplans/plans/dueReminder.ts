import type {HubRow} from '../../common/plans/hubRows'
import {usedCameras} from '../../core/devices'

interface ReminderFacts {
  tab: 'using' | 'waiting'
  /** Plans that are not in use, as far as they are known. */
  waiting: readonly Pick<HubRow, 'renewFlag' | 'bindDeviceNum' | 'virtualCamera'>[]
  /** The server wants the user to be told of plans that wait. */
  popRemind: boolean
}

/** What the user is to be told of plans that wait, if anything: that one is paid for comes before that there are some. */
export function dueReminder({tab, waiting, popRemind}: ReminderFacts): 'renewing' | 'available' | undefined {
  // One with a camera begins by itself, once the camera's present one ends.
  const first = waiting.find(plan => !usedCameras(plan))
  if (tab !== 'using' || !first) return undefined
  if (first.renewFlag) return 'renewing'
  return popRemind ? 'available' : undefined
}
