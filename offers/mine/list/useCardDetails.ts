import {reportError} from '@app/runtime/errors/reportError'
import {useRef, useState} from 'react'
import type {Resources} from '../../shared/getResourceColor'
import {dispatch, readStore} from '../core/appModel'
import {getOverseaMyServiceActivityResource} from '../core/services/mineServices'
import {fetchPrices, type Prices} from './fetchPrices'

/** Returns the prices and the styling of the cards, and a function that fetches them. `userKey` identifies the user. */
export function useCardDetails(userKey: string) {
  const [resources, setResources] = useState<Resources>(() => readStore().dataCache.activityResource)
  const [userPrices, setUserPrices] = useState<{userKey: string; prices: Prices}>()
  const fetchedFor = useRef('')

  async function loadPrices() {
    const prices = await fetchPrices()
    setUserPrices({userKey, prices})
  }

  async function loadResources() {
    const response = await getOverseaMyServiceActivityResource({})
    const resourceMap = response?.resourceMap
    if (typeof resourceMap !== 'object' || resourceMap === null || Array.isArray(resourceMap)) return
    dispatch.dataCache.setActivityResource(resourceMap as Resources)
    setResources(resourceMap as Resources)
  }

  return {
    resources,
    prices: userPrices?.userKey === userKey ? userPrices.prices : {},
    /** Fetches the prices and the styling, but only once for each user. */
    fetchOnce() {
      if (fetchedFor.current === userKey) return
      fetchedFor.current = userKey
      loadPrices().catch(reportError)
      loadResources().catch(reportError)
    },
  }
}
