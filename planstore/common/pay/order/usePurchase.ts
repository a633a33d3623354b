import {useContainer} from '../../../core/containers'
import {useOneAtATime} from '../../buying/useOneAtATime'
import {type Purchase, payForPlan} from './payForPlan'

/** Sells an offer of the calling page. While one purchase runs, another does nothing. */
export function usePurchase(): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const oneAtATime = useOneAtATime()
  return async purchase => void (await oneAtATime(() => payForPlan(purchase, container)))
}
