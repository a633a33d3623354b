import {reportError} from '@app/runtime/errors/reportError'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Launch} from '@app/runtime/plugin/types'
import {dispatch, type GuideEntry} from '../../core/appModel'
import {getFunctionGuide} from '../../core/services/homeServices'
import {storage} from '../../core/storage'

// The home screen's feature guide is loaded when the plug-in starts, first from the phone and then from the server.
// `useFeatureGuide` lets the host show it, and `GuidePopup` then highlights the element that it describes.

interface FeatureGuide {
  guideList?: GuideEntry[]
  hashCode?: string
}

const STORAGE_KEY = 'RN_ZadudidarazUrede_Global_FunctionGuide'

/** Loads the feature guide that was cached on the phone. */
export async function loadCachedFeatureGuide(launch: Launch): Promise<void> {
  if (!isHomeScreenLaunch(launch)) return
  try {
    const {guideList, hashCode} = await loadStoredGuide()
    const guides = toRecords<GuideEntry>(guideList)
    if (guides.length && hashCode) dispatch.app.update({configGuideList: guides})
  } catch (failure) {
    reportError(failure)
  }
}

/** Fetches a newer feature guide from the server, if there is one, and caches it. */
export async function fetchFeatureGuide(launch: Launch): Promise<void> {
  if (!isHomeScreenLaunch(launch)) return
  try {
    const {hashCode = ''} = await loadStoredGuide()
    const guide = await getFunctionGuide({isRn: 1, hashCode})
    if (!guide?.hashCode || guide.hashCode === hashCode) return
    await storage.save(STORAGE_KEY, guide)
    dispatch.app.update({configGuideList: toRecords<GuideEntry>(guide.guideList)})
  } catch (failure) {
    reportError(failure)
  }
}

/** Whether the plug-in opens on the home screen, the only one with a feature guide. */
function isHomeScreenLaunch({props}: Launch): boolean {
  // The host sends the name of the screen in one of two fields.
  const screenName = props.moduleName || String(props.mn || 'Home')
  return screenName === 'Home' || screenName === 'home'
}

async function loadStoredGuide(): Promise<FeatureGuide> {
  const stored = await storage.get<FeatureGuide>(STORAGE_KEY)
  return stored ?? {}
}
