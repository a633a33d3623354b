import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useUserId} from '@app/runtime/useUserId'
import {getOfferColors, type OfferColors} from '../common/offerStyles'
import {useRefreshResources} from '../common/useRefreshResources'
import {useStore} from '../core/appModel'
import {getCachedResources} from '../core/promotionResources'

/** Returns the colors of offers. A running promotion overrides them unless `hasFixedColors` is true. */
export function useOfferColors(hasFixedColors = false): OfferColors {
  const {colors} = usePluginTheme()
  const userId = useUserId()
  const caches = useStore(({dataCacheOverSea}) => dataCacheOverSea)
  useRefreshResources(!hasFixedColors)
  return getOfferColors(colors, hasFixedColors ? {} : getCachedResources(caches, userId))
}
