import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {notifyWidget} from '../../core/bridge'

/** Has the phone's widgets look at the scenes again. */
export function tellWidgets(): void {
  if (!isMainland()) notifyWidget({sceneType: 'scene'}).catch(reportError)
}
