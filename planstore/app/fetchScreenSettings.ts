import {reportError} from '@app/runtime/errors/reportError'
import {isIos} from '@app/runtime/phone/isAndroid'
import type {StartedLaunch} from '@app/runtime/plugin/types'
import {dispatch, readApp} from '../core/appModel'
import {GetShieldState} from '../core/services/resources'
import {enabledPointCard} from '../core/settings/editionSwitches'
import {fetchFreePlanDiscount} from './fetchPromotionStatus'

/**
 * Fetches what changes the buttons and offers on the first screen, so it can't wait for the other background work. The
 * requests run in parallel, and a failed one doesn't affect the others.
 */
export function fetchScreenSettings({params}: Pick<StartedLaunch, 'params'>): void {
  const loads = [fetchGiftCardSwitch(), fetchFreePlanDiscount(String(params.enter_from))]
  for (const load of loads) load.catch(reportError)
}

/** Fetches whether to show gift cards on iOS. Android needs no such check. */
async function fetchGiftCardSwitch(): Promise<void> {
  if (!enabledPointCard || !isIos()) return
  // If the request fails, keep the previous response.
  let isOffered = readApp().enabledPointCard ?? false
  try {
    const {status = 'on'} = await GetShieldState()
    isOffered = status === 'on'
  } finally {
    dispatch.app.update({enabledPointCard: isOffered})
  }
}
