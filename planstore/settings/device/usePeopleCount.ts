import {reportError} from '@app/runtime/errors/reportError'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useState} from 'react'
import {parseRecords} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {sendFeatureExposure} from '../../core/track/createPlanTracking'

/** Holds the number of people in the user's body-shape database. Undefined until `fetchPeopleCount` has ended. */
export function usePeopleCount() {
  const [peopleCount, setPeopleCount] = useState<number>()
  const startRequest = useRaceGuard()

  async function fetchPeopleCount() {
    const isNewest = startRequest()
    try {
      const {memberList} = await MemberInfoQuery()
      const count = parseRecords(memberList).length
      // An empty database makes the settings offer to set it up.
      if (count === 0) sendFeatureExposure({position_id: 'VIP_ShapeDetection_Setting'})
      if (isNewest()) setPeopleCount(count)
    } catch (failure) {
      reportError(failure)
    }
  }
  return {peopleCount, fetchPeopleCount}
}
