import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import type {Dispatch} from 'react'
import {startModule} from '../core/bridge'
import {type FamilyBaseInfo, familyBaseInfoGet} from '../core/services/homeServices'
import {showOpenFailure} from '../core/showOpenFailure'
import {type SceneMessageHandlers, useSceneMessages} from '../core/useSceneMessages'
import {buildMapLaunchParams, MODULE_KEY, parseHomePlace, parseInternationalPlace, parseMainlandPlace} from './places'
import type {WeatherDraftAction, WeatherPlace} from './weatherDraft'
import {parseTemperatureStandard} from './weatherKinds'

interface PlaceOptions {
  familyId: string
  place: WeatherPlace
  dispatch: Dispatch<WeatherDraftAction>
}

const toHomeLoadedAction = (home: FamilyBaseInfo = {}): WeatherDraftAction => ({
  type: 'homeLoaded',
  standard: parseTemperatureStandard(home.familyOwnerCountryTemperatureStandard),
  place: parseHomePlace(home),
})

/**
 * Sets the place of a new condition to the home's location, and updates it when the user picks a place on the host's
 * map.
 */
export function usePlace({familyId, place, dispatch}: PlaceOptions): {openMap(): void} {
  useOnMount(async () => {
    // Keep the place and the temperature unit of an existing condition.
    if (place.address) return
    try {
      const home = await familyBaseInfoGet({familyId})
      dispatch(toHomeLoadedAction(home))
    } catch (failure) {
      // Not shown to the user, because the location row already asks for a place.
      reportError(failure)
    }
  })

  const pickPlace = (picked: Partial<WeatherPlace>) => dispatch({type: 'placePicked', place: picked})
  const mainlandMapHandlers: SceneMessageHandlers = {
    map({data}) {
      if (data?.moduleKey === MODULE_KEY) pickPlace(parseMainlandPlace(data))
    },
  }
  const internationalMapHandlers: SceneMessageHandlers = {
    updateMapInfo: ({location}) => pickPlace(parseInternationalPlace(location)),
  }
  // Each edition has its own map, which sends the picked place in its own way.
  const handlers = isMainland() ? mainlandMapHandlers : internationalMapHandlers
  useSceneMessages(handlers, {event: isMainland() ? 'IOT_NOTICE' : 'smartScene'})

  return {openMap: () => void startModule(buildMapLaunchParams(familyId, place)).catch(showOpenFailure)}
}
