import {reportError} from '@app/runtime/errors/reportError'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useState} from 'react'
import {records} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {sendFeatureExposure} from '../../core/track/planTracking'

/** How many people the user's body-shape database knows: unknown until `count` has been answered. */
export function usePeople() {
  const [people, setPeople] = useState<number>()
  const begin = useNewest()
  async function count() {
    const isNewest = begin()
    try {
      const {memberList} = await MemberInfoQuery()
      const found = records(memberList).length
      if (!found) sendFeatureExposure({position_id: 'VIP_ShapeDetection_Setting'})
      if (isNewest()) setPeople(found)
    } catch (failure) {
      reportError(failure)
    }
  }
  return {people, count}
}
