import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {notifyWidget} from '../../core/bridge'

/** Tells the phone's widgets to refresh their scenes. */
export function refreshWidgets(): void {
  if (!isMainland()) notifyWidget({sceneType: 'scene'}).catch(reportError)
}
