import type {DeviceLandingDecision} from '../../common/landing/deviceLanding'
import type {KeptLanding} from '../../core/models/dataCache'

/** Decision about the screen that a camera opens. Decisions cached on an earlier visit have no `reason`. */
export type Decision = Omit<DeviceLandingDecision, 'reason'> & Partial<Pick<DeviceLandingDecision, 'reason'>>

/** Whether the user came by scanning the camera's QR code. */
export const isDeviceMiddleQrEntry = (enterFrom?: string): boolean => enterFrom?.includes('scan') ?? false

/** Whether the service status passed by the host app means that a plan is active. */
export const shouldForceDeviceManageFromServiceStatus = (status?: string): boolean =>
  ['using', 'soonExpired', 'expiring'].includes(status ?? '')

/**
 * Returns the decision cached on the last visit. Where the App Store handles purchases, only a cached `deviceManage`
 * counts, as for a camera with a plan.
 */
export function resolveDeviceMiddleLandingFromCache(
  entry: KeptLanding | undefined,
  appleFlag: unknown,
): Decision | undefined {
  const showPage = entry?.data as Decision['showPage'] | undefined
  if (!showPage) return undefined
  if (showPage === 'deviceManage') return {showPage}
  return appleFlag ? undefined : {...(entry?.otherInfo as Partial<Decision>), showPage}
}

/** Returns the decision that can be made before the server responds, if any. */
export const knownDecision = (
  serviceStatus: string | undefined,
  entry: KeptLanding | undefined,
  appleFlag: unknown,
): Decision | undefined =>
  shouldForceDeviceManageFromServiceStatus(serviceStatus)
    ? {showPage: 'deviceManage'}
    : resolveDeviceMiddleLandingFromCache(entry, appleFlag)

/** Whether a screen that the user has already seen is being replaced by a different one. */
export const shouldReportDeviceMiddlePageChange = (shown: Decision | undefined, next: Decision): boolean =>
  Boolean(shown) && shown?.showPage !== next.showPage
