/** Facts that decide what happens when the user taps the buy button. */
export interface PurchaseFacts {
  /** The server's reason why the user can't buy anything. */
  reason?: string
  /** Whether the camera has unlimited mobile data, which rules out buying a plan. */
  unlimitedFlow?: boolean
  /** Whether a plan would use up the data of the camera's SIM card. */
  mobileData?: boolean
  /** Whether a free plan is available for the camera. */
  free?: boolean
  /** Whether a plan that was already bought has room for another camera. */
  unused?: boolean | undefined
  /** Whether a running plan could take the camera after an upgrade to more cameras. */
  upgrade?: boolean
}

export type PurchaseStep =
  'bindEmail' | 'noDevice' | 'unlimitedFlow' | 'mobileData' | 'free' | 'unused' | 'upgrade' | 'go'

/** Returns the first step that must precede the purchase, or `go` if there is none. */
export function getPurchaseStep({
  reason,
  unlimitedFlow,
  mobileData,
  free,
  unused,
  upgrade,
}: PurchaseFacts): PurchaseStep {
  if (reason === 'thirdAccount') return 'bindEmail'
  if (reason === 'noValidDevice') return 'noDevice'
  if (unlimitedFlow) return 'unlimitedFlow'
  if (mobileData) return 'mobileData'
  if (free) return 'free'
  if (unused) return 'unused'
  return upgrade ? 'upgrade' : 'go'
}
