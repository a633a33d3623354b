import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useVisit} from '@app/runtime/screen/useVisit'
import {useState} from 'react'
import {parseRecords} from '../../core/records/fields'
import {MemberInfoQuery} from '../../core/services/business'
import {protectModuleConfig} from '../../core/settings/config'
import {anyServiceTracking} from '../../core/track/anyServiceTracking'
import type {DeviceRef} from '../../core/types'

const {chargeType} = protectModuleConfig

interface RecognizedPerson {
  /** Key for React: the person's ID, or the position in the list if the server sent none. */
  key: string
  /** Empty if there is no avatar. */
  avatarUrl: string
}

const parsePeople = (memberList: unknown): RecognizedPerson[] =>
  parseRecords(memberList).map(({featureId, authAvatarUrl}, index) => ({
    key: parseString(featureId) || String(index),
    avatarUrl: parseString(authAvatarUrl),
  }))

/**
 * Fetches the people that a camera recognizes by their shape, and refetches them whenever the user returns to the
 * screen. Undefined until the server responds.
 */
export function useRecognizedPeople({deviceId, productId, channelId}: DeviceRef): RecognizedPerson[] | undefined {
  const [people, setPeople] = useState<RecognizedPerson[]>()
  const startRequest = useRaceGuard()

  /** Reports for analytics that the card is shown, and whether people have been set up. */
  function reportExposure(hasPeople: boolean) {
    anyServiceTracking.sendFeatureExposure({
      position_id: `${chargeType}_deviceManage_shape_${hasPeople ? 'hasSet' : 'notSet'}`,
      deviceId,
      ...(productId && {productId}),
      channelId,
    })
  }

  function fetchPeople() {
    const isNewest = startRequest()
    MemberInfoQuery({deviceId, productId, channelId}).then(
      response => {
        const newPeople = parsePeople(response.memberList)
        reportExposure(newPeople.length > 0)
        if (isNewest()) setPeople(newPeople)
      },
      failure => {
        reportError(failure)
        reportExposure(false)
      },
    )
  }

  useVisit(fetchPeople, [deviceId, productId, channelId].join())
  return people
}
