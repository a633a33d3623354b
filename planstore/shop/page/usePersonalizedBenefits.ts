import {useEffect, useEffectEvent, useState} from 'react'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import {getDisplayResultNew} from '../../core/services/resources'
import type {Device} from '../../core/types'
import {cacheResponse, getCachedResponse} from '../shared/cachedResponses'
import {useGoodsContext} from '../shared/useGoodsContext'
import {type PersonalizedBenefit, parsePersonalizedBenefits} from './chooseBenefits'

interface PersonalizedBenefitsSource {
  /** Whether the screen shows personalized benefits. If not, they aren't fetched. */
  isEnabled: boolean
  devices: Device[]
}

/**
 * Returns the benefits with texts personalized for the user. Undefined until the server has responded, unless they were
 * cached on the last visit.
 */
export function usePersonalizedBenefits({
  isEnabled,
  devices,
}: PersonalizedBenefitsSource): PersonalizedBenefit[] | undefined {
  const {chargeType, enterFrom} = useGoodsContext()
  const [benefits, setBenefits] = useState(() => {
    const cachedResponse = getCachedResponse('rights', devices)
    return cachedResponse && parsePersonalizedBenefits(cachedResponse)
  })

  const fetchBenefits = useEffectEvent(async () => {
    const {deviceId, productId, channelId} = devices[0] ?? {}
    const displayProtocolList = [`vas_goods_rights_descript_${chargeType}`]
    const params = {displayProtocolList, enterFrom, deviceId, productId, channelId, humanActivity: 1 as const}
    try {
      const response = await getDisplayResultNew(params)
      cacheResponse('rights', devices, response)
      setBenefits(parsePersonalizedBenefits(response))
    } catch (failure) {
      reportGoodsError('Failed to load personalized rights on product page', 'GradeSpecificationGoods', failure, {
        screenName: 'vNewPackageGoods',
        params,
      })
      setBenefits(benefits => benefits ?? [])
    }
  })
  useEffect(() => {
    if (isEnabled) void fetchBenefits()
  }, [isEnabled])
  return benefits
}
