import type {DeviceLandingDecision} from '../../common/landing/deviceLanding'
import type {KeptLanding} from '../../core/models/dataCache'

/** A decision about a camera's page, also one of an earlier visit, which has no reason. */
export type Decision = Omit<DeviceLandingDecision, 'reason'> & Partial<Pick<DeviceLandingDecision, 'reason'>>

/** The user has scanned the camera's code. */
export const isDeviceMiddleQrEntry = (enterFrom?: string): boolean => enterFrom?.includes('scan') ?? false

/** The app knows of a plan in use. */
export const shouldForceDeviceManageFromServiceStatus = (status?: string): boolean =>
  ['using', 'soonExpired', 'expiring'].includes(status ?? '')

/** The last visit's decision. Where the App Store sells, an older one only counts for a camera that has a plan. */
export function resolveDeviceMiddleLandingFromCache(
  entry: KeptLanding | undefined,
  appleFlag: unknown,
): Decision | undefined {
  const showPage = entry?.data as Decision['showPage'] | undefined
  if (!showPage) return undefined
  if (showPage === 'deviceManage') return {showPage}
  return appleFlag ? undefined : {...(entry?.otherInfo as Partial<Decision>), showPage}
}

/** What is known before the server answers. */
export const knownDecision = (
  serviceStatus: string | undefined,
  entry: KeptLanding | undefined,
  appleFlag: unknown,
): Decision | undefined =>
  shouldForceDeviceManageFromServiceStatus(serviceStatus)
    ? {showPage: 'deviceManage'}
    : resolveDeviceMiddleLandingFromCache(entry, appleFlag)

/** Another page takes the place of one that the user has seen. */
export const shouldReportDeviceMiddlePageChange = (shown: Decision | undefined, next: Decision): boolean =>
  Boolean(shown) && shown?.showPage !== next.showPage
