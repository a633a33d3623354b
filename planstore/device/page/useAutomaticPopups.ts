import {useState} from 'react'
import {getPurchaseFacts} from '../../common/buying/purchaseChecks'
import {useCanAutoOpen} from '../../common/dialogs/useCanAutoOpen'
import {useStore} from '../../core/appModel'
import type {DeviceRef} from '../../core/types'
import type {DeviceService} from './useDeviceService'

/** Decides which popup a camera's service screen may open automatically, so that they appear one after the other. */
export function useAutomaticPopups(device: DeviceRef, {answers, page, isFresh}: DeviceService, isFocused: boolean) {
  const [upgrade, setUpgrade] = useState<'opened' | 'declined'>()
  const [isInvited, setInvited] = useState(false)
  const [isReminded, setReminded] = useState(false)
  const isReady = isFocused && isFresh
  // A network operator's camera gets no benefit upgrade, so there is nothing to wait for.
  const isDecided = upgrade !== undefined || Boolean(answers.isp?.isIspDev)
  const hasUnused = useStore(() => getPurchaseFacts(device).unused)
  const mayRemind =
    page.mayBuy && !page.packageUsing && Boolean(answers.status?.popRemind) && hasUnused !== false && !isReminded
  const reminder = useCanAutoOpen(isReady && mayRemind && Boolean(hasUnused))
  const agentGuide = useCanAutoOpen(isFocused && upgrade === 'declined' && page.showAgentGuide && !isInvited)
  return {
    /** Whether the benefit upgrade may open automatically. False once that has been decided. */
    mayUpgrade: isFocused && !upgrade,
    /** Records whether the benefit upgrade has opened, so that the next popup can follow. */
    decideUpgrade: (opens: boolean) => setUpgrade(opens ? 'opened' : 'declined'),
    /** Whether to invite the user to set up an agent, which only happens if the benefit upgrade didn't open. */
    agentGuide,
    closeAgentGuide: () => setInvited(true),
    /** Whether to show the reminder of unused plans. */
    reminder,
    closeReminder: () => setReminded(true),
    /** Whether no other popup is about to open. The renewal reminder waits for this. */
    isNothingPending: isReady && !mayRemind && !agentGuide && (isDecided || !page.packageUsing),
    /** Whether the guide through the benefits may start once nothing covers them. */
    mayGuide: isReady && page.packageUsing && isDecided,
  }
}

export type AutomaticPopups = ReturnType<typeof useAutomaticPopups>
