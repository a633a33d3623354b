import {reportError} from '@app/runtime/errors/reportError'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useState} from 'react'
import {parseRecords} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {sendFeatureExposure} from '../../core/track/createPlanTracking'

/** Holds the number of people in the user's body-shape database, which is undefined until `count` has fetched it. */
export function usePeopleCount() {
  const [people, setPeople] = useState<number>()
  const startRequest = useRaceGuard()
  async function count() {
    const isNewest = startRequest()
    try {
      const {memberList} = await MemberInfoQuery()
      const found = parseRecords(memberList).length
      if (!found) sendFeatureExposure({position_id: 'VIP_ShapeDetection_Setting'})
      if (isNewest()) setPeople(found)
    } catch (failure) {
      reportError(failure)
    }
  }
  return {people, count}
}
