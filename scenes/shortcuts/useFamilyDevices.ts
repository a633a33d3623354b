import {isSameId} from '@app/runtime/parse/isSameId'
import {readApp} from '../core/appModel'
import {useFamilies} from './useFamilies'
import {usePagedDevices} from './usePagedDevices'

/** Loads the user's homes and the devices of the selected one. */
export function useFamilyDevices(familyId: string) {
  const {families, status: familyStatus, reload} = useFamilies({sendsUserId: true, familyId: readApp().familyId})
  const pages = usePagedDevices(familyId)
  const family = families.find(one => isSameId(one.familyId, familyId))
  // A shortcut includes the name of the home, so show the devices only once the home has loaded.
  const isFamilyLoaded = family !== undefined || familyStatus === 'ready'

  function retry() {
    if (familyStatus === 'failed') void reload()
    if (pages.status === 'failed') void pages.loadMore()
  }
  return {
    families,
    /** The selected home. Undefined until it has loaded. */
    family,
    status: isFamilyLoaded ? pages.status : familyStatus,
    devices: isFamilyLoaded ? pages.devices : [],
    hasMore: pages.hasMore,
    loadMore: pages.loadMore,
    retry,
  }
}
