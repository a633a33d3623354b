import {isMainland} from '@app/runtime/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useEffect} from 'react'
import {notifyWidget} from '../../core/bridge'

/** Has the phone's widgets look at the scenes again after each load, named by a number of its own. */
export function useWidgetNotice(load: number | undefined): void {
  useEffect(() => {
    if (load && !isMainland()) notifyWidget({sceneType: 'scene'}).catch(reportError)
  }, [load])
}
