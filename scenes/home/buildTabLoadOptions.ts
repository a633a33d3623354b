import {t} from '@app/runtime/i18n/t'
import {sendSceneMessage} from '../core/messages'

export interface TabListProps {
  /** Whether this list is visible. Only the visible list has its full height and shows error toasts. */
  autoHeight: boolean
  /** Called when cached or fetched content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/** Creates the options for `useFamilyData` that report a list's loading progress to the home screen. */
export function buildTabLoadOptions({autoHeight, activityCallback}: TabListProps) {
  const reportFinished = () => sendSceneMessage({messageType: 'refreshFinished'})
  return {
    failedText: autoHeight ? t('common_network_anomaly') : undefined,
    onShown: activityCallback,
    onLoaded: reportFinished,
    onFailed: reportFinished,
  }
}
