import {t} from '@app/runtime/i18n/t'
import {sendSceneMessage} from '../core/messages'

export interface TabReports {
  /** Whether this list is visible. The hidden one is limited to the height of the screen. */
  autoHeight: boolean
  /** Called when cached or fetched content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/** Creates the options for `useFamilyReply` that report a list's loading progress to the home screen. */
export function tabReports({autoHeight, activityCallback}: TabReports) {
  const finished = () => sendSceneMessage({messageType: 'refreshFinished'})
  return {
    failedText: autoHeight ? t('common_network_anomaly') : undefined,
    onShown: activityCallback,
    onLoaded: finished,
    onFailed: finished,
  }
}
