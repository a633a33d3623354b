import {useEffect, useEffectEvent, useState} from 'react'
import {noteGoodsError} from '../../core/goods/noteGoodsError'
import {getDisplayResultNew} from '../../core/services/resources'
import type {Device} from '../../core/types'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import {type PersonalRight, readPersonalRights} from './chosenRights'
import {keepStored, readStored} from './storedPage'

interface PersonalRightsSource {
  /** Whether the screen shows personalized benefits. If not, they aren't fetched. */
  isWanted: boolean
  devices: Device[]
}

/**
 * Returns the benefits with texts personalized for the user. Undefined until the server has responded, unless they were
 * cached on the last visit.
 */
export function usePersonalRights({isWanted, devices}: PersonalRightsSource): PersonalRight[] | undefined {
  const {chargeType, enterFrom} = useGoodsEngine()
  const [rights, setRights] = useState(() => {
    const stored = readStored('rights', devices)
    return stored && readPersonalRights(stored)
  })

  const ask = useEffectEvent(async () => {
    const {deviceId, productId, channelId} = devices[0] ?? {}
    const displayProtocolList = [`vas_goods_rights_descript_${chargeType}`]
    const params = {displayProtocolList, enterFrom, deviceId, productId, channelId, humanActivity: 1 as const}
    try {
      const answer = await getDisplayResultNew(params)
      keepStored('rights', devices, answer)
      setRights(readPersonalRights(answer))
    } catch (failure) {
      const type = 'Failed to load personalized rights on product page'
      noteGoodsError(type, 'GradeSpecificationGoods', failure, {screenName: 'vNewPackageGoods', params})
      setRights(rights => rights ?? [])
    }
  })
  useEffect(() => {
    if (isWanted) void ask()
  }, [isWanted])
  return rights
}
