import {t} from '@app/runtime/i18n/t'
import {sendSceneMessage} from '../core/messages'

export interface TabReports {
  /** It is the list in view; the other one takes no more room than the screen has. */
  autoHeight: boolean
  /** Content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/** Tells the home screen how one of its lists is getting on: options of `useFamilyReply`. */
export function tabReports({autoHeight, activityCallback}: TabReports) {
  const finished = () => sendSceneMessage({messageType: 'refreshFinished'})
  return {
    failedText: autoHeight ? t('common_network_anomaly') : undefined,
    onShown: activityCallback,
    onLoaded: finished,
    onFailed: finished,
  }
}
