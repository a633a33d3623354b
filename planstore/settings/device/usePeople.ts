import {reportError} from '@app/runtime/errors/reportError'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useState} from 'react'
import {records} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {sendFeatureExposure} from '../../core/track/planTracking'

/** How many people the user's body-shape database knows, once `count` has been called. */
export function usePeople() {
  const [people, setPeople] = useState(0)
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
      if (isNewest()) setPeople(0)
    }
  }
  return {people, count}
}
