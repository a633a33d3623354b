import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {type Dispatch, useEffect, useEffectEvent} from 'react'
import {startModule} from '../core/bridge'
import {type FamilyBaseInfo, familyBaseInfoGet} from '../core/services/homeServices'
import {tellNotOpened} from '../core/tellNotOpened'
import {useSceneMessages} from '../core/useSceneMessages'
import {homePlace, MODULE_KEY, mainlandPlace, mapLaunch, overseasPlace} from './places'
import type {WeatherAction, WeatherPlace} from './weatherDraft'

interface PlaceOptions {
  familyId: string
  place: WeatherPlace
  dispatch: Dispatch<WeatherAction>
}

const homeRead = (home: FamilyBaseInfo = {}): WeatherAction => ({
  type: 'homeRead',
  standard: Number(home.familyOwnerCountryTemperatureStandard) === 2 ? 2 : 1,
  place: homePlace(home),
})

/**
 * Sets the place of a new condition to the location of the home, and changes it when the user picks another on the
 * host's map.
 */
export function usePlace({familyId, place, dispatch}: PlaceOptions): {openMap(): void} {
  const readHome = useEffectEvent(async () => {
    // An existing condition already has its own place and temperature unit.
    if (place.address) return
    try {
      dispatch(homeRead(await familyBaseInfoGet({familyId})))
    } catch (failure) {
      // Not shown to the user, because the location row already asks for a place.
      reportError(failure)
    }
  })
  useEffect(() => void readHome(), [])

  useSceneMessages(
    isMainland()
      ? {
          map: ({data}) => {
            if (data?.moduleKey === MODULE_KEY) dispatch({type: 'placePicked', place: mainlandPlace(data)})
          },
        }
      : {updateMapInfo: ({location}) => dispatch({type: 'placePicked', place: overseasPlace(location)})},
    {event: isMainland() ? 'IOT_NOTICE' : 'smartScene'},
  )
  return {openMap: () => void startModule(mapLaunch(familyId, place)).catch(tellNotOpened)}
}
