import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useEffect, useState} from 'react'
import {freshResources, keptResources} from '../core/promotionResources'
import {type OfferColours, offerColours} from './offerLook'

/** The colours of offers, with those that a running promotion brings. */
export function useOfferColours(): OfferColours {
  const {colors} = usePluginTheme()
  const [resources, setResources] = useState(keptResources)
  useEffect(() => void freshResources().then(setResources), [])
  return offerColours(colors, resources)
}
