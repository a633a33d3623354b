/** What is known when the user taps "buy". */
export interface PurchaseFacts {
  /** The server's reason why the user may buy nothing. */
  reason?: string
  /** The camera has a data plan without limits, which forbids buying. */
  unlimitedFlow?: boolean
  /** The camera would use up the data of a SIM card. */
  mobileData?: boolean
  /** A free plan waits for the camera. */
  free?: boolean
  /** A plan that was bought has room. */
  unused?: boolean | undefined
  /** A running plan could take the camera, were it for more of them. */
  upgrade?: boolean
}

export type PurchaseStep =
  'bindEmail' | 'noDevice' | 'unlimitedFlow' | 'mobileData' | 'free' | 'unused' | 'upgrade' | 'go'

/** What comes before a purchase: the first that holds. */
export function purchaseStep({reason, unlimitedFlow, mobileData, free, unused, upgrade}: PurchaseFacts): PurchaseStep {
  if (reason === 'thirdAccount') return 'bindEmail'
  if (reason === 'noValidDevice') return 'noDevice'
  if (unlimitedFlow) return 'unlimitedFlow'
  if (mobileData) return 'mobileData'
  if (free) return 'free'
  if (unused) return 'unused'
  return upgrade ? 'upgrade' : 'go'
}
