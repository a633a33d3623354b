import {reportError} from '@app/runtime/errors/reportError'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Launch} from '@app/runtime/plugin/types'
import {dispatch, type GuideEntry} from '../core/appModel'
import {getFunctionGuide} from '../core/services/homeServices'
import {storage} from '../core/storage'

interface FeatureGuide {
  guideList?: GuideEntry[]
  hashCode?: string
}

const KEY = 'RN_ZadudidarazUrede_Global_FunctionGuide'

/** Whether the plug-in opens on the home screen, the only one with a feature guide. */
const isHomeScreenLaunch = ({props}: Launch) =>
  ['Home', 'home'].includes(props.moduleName || String(props.mn || 'Home'))

/** Loads the feature guide that was cached on the phone. */
export async function loadCachedFeatureGuide(launch: Launch): Promise<void> {
  if (!isHomeScreenLaunch(launch)) return
  try {
    const {guideList, hashCode} = (await storage.get<FeatureGuide>(KEY)) ?? {}
    const kept = toRecords<GuideEntry>(guideList)
    if (kept.length && hashCode) dispatch.app.update({configGuideList: kept})
  } catch (failure) {
    reportError(failure)
  }
}

/** Fetches a newer feature guide from the server, if there is one, and caches it. */
export async function fetchFeatureGuide(launch: Launch): Promise<void> {
  if (!isHomeScreenLaunch(launch)) return
  try {
    const {hashCode = ''} = (await storage.get<FeatureGuide>(KEY)) ?? {}
    const guide = await getFunctionGuide({isRn: 1, hashCode})
    if (!guide?.hashCode || guide.hashCode === hashCode) return
    await storage.save(KEY, guide)
    dispatch.app.update({configGuideList: toRecords<GuideEntry>(guide.guideList)})
  } catch (failure) {
    reportError(failure)
  }
}
