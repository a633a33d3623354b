import {reportError} from '@app/runtime/errors/reportError'
import {fetchStorefront} from '../core/appStore/fetchStorefront'
import {fetchCheapestOffers} from '../core/fetchCheapestOffers'
import {fetchCatalog} from './fetchCatalog'
import {fetchPromotionResources, fetchPromotionStatus} from './fetchPromotionStatus'

/**
 * Starts loading data that screens use as soon as it arrives. The requests run in parallel, and a failed one doesn't
 * affect the others.
 */
export function background(): void {
  const loads = [
    fetchPromotionStatus(),
    fetchPromotionResources(),
    fetchCheapestOffers(),
    fetchCatalog(),
    fetchStorefront(),
  ]
  for (const load of loads) load.catch(reportError)
}
