import type {DeviceLandingDecision} from '../../common/landing/decideDeviceLanding'
import type {CachedLanding} from '../../core/models/dataCache'

/** Decision on which screen to open for a camera. Has no `reason` if it comes from the cache or from the host app. */
export type LandingDecision = Omit<DeviceLandingDecision, 'reason'> & Partial<Pick<DeviceLandingDecision, 'reason'>>

// In the following names, "device middle" is the landing screen, and "device manage" the camera's service screen.

/** Whether the user opened the screen by scanning the camera's QR code. */
export const isDeviceMiddleQrEntry = (enterFrom?: string): boolean => enterFrom?.includes('scan') ?? false

/** Whether the service status passed by the host app means that a plan is active. */
export const shouldForceDeviceManageFromServiceStatus = (status?: string): boolean =>
  ['using', 'soonExpired', 'expiring'].includes(status ?? '')

/**
 * Returns the decision cached on the last visit. Where the App Store handles purchases, ignores any decision other than
 * `deviceManage`.
 */
export function resolveDeviceMiddleLandingFromCache(
  entry: CachedLanding | undefined,
  appleFlag: unknown,
): LandingDecision | undefined {
  const showPage = entry?.data as LandingDecision['showPage'] | undefined
  if (!showPage) return undefined
  if (showPage === 'deviceManage') return {showPage}
  if (appleFlag) return undefined
  return {...(entry?.otherInfo as Partial<LandingDecision>), showPage}
}

/** Returns the decision that can be made before the server responds, if any. */
export function getInitialDecision(
  serviceStatus: string | undefined,
  entry: CachedLanding | undefined,
  appleFlag: unknown,
): LandingDecision | undefined {
  if (shouldForceDeviceManageFromServiceStatus(serviceStatus)) return {showPage: 'deviceManage'}
  return resolveDeviceMiddleLandingFromCache(entry, appleFlag)
}

/** Whether `next` replaces a different screen that is already visible. */
export const shouldReportDeviceMiddlePageChange = (
  shown: LandingDecision | undefined,
  next: LandingDecision,
): boolean => shown !== undefined && shown.showPage !== next.showPage
