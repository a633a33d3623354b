import {reportError} from '@app/runtime/errors/reportError'
import type {Launch} from '@app/runtime/plugin/types'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {createStorage} from '@app/runtime/storage/createStorage'
import {dispatch, type GuideEntry} from '../core/appModel'
import {sceneModuleConfig} from '../core/config'
import {getFunctionGuide} from '../core/services/homeServices'

interface FunctionGuide {
  guideList?: GuideEntry[]
  hashCode?: string
}

const KEY = 'RN_ZadudidarazUrede_Global_FunctionGuide'

/** Brings the home screen the function guide: at once the one kept from last time, then a newer one from the server. */
export async function loadFunctionGuide({props}: Launch): Promise<void> {
  const opened = props.moduleName || props.mn || 'Home'
  if (opened !== 'Home' && opened !== 'home') return
  try {
    const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
    const {guideList, hashCode = ''} = (await storage.get<FunctionGuide>(KEY)) ?? {}
    const kept = recordsOf<GuideEntry>(guideList)
    if (kept.length && hashCode) dispatch.app.update({configGuideList: kept})
    const guide = await getFunctionGuide({isRn: 1, hashCode})
    if (!guide?.hashCode || guide.hashCode === hashCode) return
    await storage.save(KEY, guide)
    dispatch.app.update({configGuideList: recordsOf<GuideEntry>(guide.guideList)})
  } catch (failure) {
    reportError(failure)
  }
}
