import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {useCanAutoOpen} from '../../common/dialogs/useCanAutoOpen'
import {getDueReminder, type ReminderFacts} from './getDueReminder'

/** Returns the reminder of unused plans to show now, if any. `close` closes it until the screen is reopened. */
export function usePlanReminder(facts: ReminderFacts) {
  const [isClosed, setClosed] = useState(false)
  const isFocused = useIsFocused()
  // Remind the user only on this screen, because the reminder leads to one of its tabs.
  const dueReminder = isFocused && !isClosed ? getDueReminder(facts) : undefined
  const canOpen = useCanAutoOpen(dueReminder !== undefined)
  return {reminder: canOpen ? dueReminder : undefined, close: () => setClosed(true)}
}
