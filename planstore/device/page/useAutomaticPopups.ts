import {useState} from 'react'
import {useHasUnusedPlan} from '../../common/buying/useHasUnusedPlan'
import {useCanAutoOpen} from '../../common/dialogs/useCanAutoOpen'
import type {DeviceRef} from '../../core/types'
import type {UpgradeDecision} from '../popups/useBenefitUpgrade'
import type {DeviceService} from './useDeviceService'

/**
 * Decides which popup a camera's service screen may open automatically, so that they appear one after the other:
 *
 * - With an active plan, the benefit upgrade or else the invitation to set up an agent, then the guide through the
 *   benefits, then the renewal reminder.
 * - Without one, the reminder of unused plans, then the renewal reminder.
 */
export function useAutomaticPopups(device: DeviceRef, {serviceData, page, isFresh}: DeviceService, isFocused: boolean) {
  const [upgradeDecision, setUpgradeDecision] = useState<UpgradeDecision>()
  const [isAgentInvitationClosed, setAgentInvitationClosed] = useState(false)
  const [isUnusedReminderClosed, setUnusedReminderClosed] = useState(false)
  const isReady = isFocused && isFresh
  const {packageUsing: hasActivePlan, mayBuy} = page
  const offersUpgrade = hasActivePlan && !serviceData.isp?.isIspDev
  const isUpgradePending = offersUpgrade && upgradeDecision === undefined

  /** Undefined until the camera's first check has finished. */
  const hasUnused = useHasUnusedPlan(device)
  const wantsUnusedReminder = mayBuy && !hasActivePlan && Boolean(serviceData.status?.popRemind)
  const isUnusedReminderPending = wantsUnusedReminder && hasUnused !== false && !isUnusedReminderClosed
  const showsUnusedReminder = useCanAutoOpen(isReady && isUnusedReminderPending && hasUnused === true)

  const wantsAgentInvitation = page.showAgentGuide && upgradeDecision === 'declined'
  const showsAgentInvitation = useCanAutoOpen(isFocused && wantsAgentInvitation && !isAgentInvitationClosed)

  const isAnyPending = isUpgradePending || showsAgentInvitation || isUnusedReminderPending
  return {
    /** Whether to look for a benefit upgrade. A network operator's camera gets none. */
    offersUpgrade,
    /** Whether the benefit upgrade has opened. The next popup waits for this decision. */
    upgradeDecision,
    setUpgradeDecision,
    /** Whether to invite the user to set up an agent, which only happens if the benefit upgrade didn't open. */
    showsAgentInvitation,
    closeAgentInvitation: () => setAgentInvitationClosed(true),
    /** Whether to show the reminder of unused plans. */
    showsUnusedReminder,
    closeUnusedReminder: () => setUnusedReminderClosed(true),
    /** Whether the guide through the benefits may start once nothing covers them. */
    mayStartGuide: isReady && hasActivePlan && !isUpgradePending,
    /** Whether no other popup is about to open. The renewal reminder waits for this and for the guide. */
    isNothingPending: isReady && !isAnyPending,
  }
}

export type AutomaticPopups = ReturnType<typeof useAutomaticPopups>
