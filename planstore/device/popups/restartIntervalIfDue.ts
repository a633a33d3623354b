import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import {benefitPopupTimes} from '../../core/promotionStorage'
import {protectModuleConfig} from '../../core/settings/config'
import {isPopupDue} from './isPopupDue'
import type {BenefitUpgradeInfo} from './parseBenefitUpgrade'

/** Returns whether the sheet is due to open automatically, and if so, restarts the interval that the server has set. */
export async function restartIntervalIfDue({configId, times}: BenefitUpgradeInfo): Promise<boolean> {
  const key = [session.userId, configId, protectModuleConfig.chargeType].join('_')
  await benefitPopupTimes.write(key, times)
  const stored = await benefitPopupTimes.read(key)
  const isDue = isPopupDue(stored?.popInfo)
  if (isDue) await benefitPopupTimes.write(key, {popTime: Date.now()}).catch(reportError)
  return isDue
}
