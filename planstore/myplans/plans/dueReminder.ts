import type {HubRow} from '../../common/plans/hubRows'

interface ReminderFacts {
  tab: 'using' | 'waiting'
  /** Plans that are not in use, as far as they are known. */
  waiting: readonly Pick<HubRow, 'renewFlag'>[]
  /** The server wants the user to be told of plans that wait. */
  popRemind: boolean
}

/** What the user is to be told of plans that wait, if anything: that one is paid for comes before that there are some. */
export function dueReminder({tab, waiting, popRemind}: ReminderFacts): 'renewing' | 'available' | undefined {
  const [first] = waiting
  if (tab !== 'using' || !first) return undefined
  if (first.renewFlag) return 'renewing'
  return popRemind ? 'available' : undefined
}
