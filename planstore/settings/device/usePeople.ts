import {reportError} from '@app/runtime/errors/reportError'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useState} from 'react'
import {records} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {sendFeatureExposure} from '../../core/track/planTracking'

/** Number of people in the user's body-shape database, undefined until `count` has fetched it. */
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
