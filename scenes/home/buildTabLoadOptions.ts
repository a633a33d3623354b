import {t} from '@app/runtime/i18n/t'
import {sendSceneMessage} from '../core/messages'

export interface TabListProps {
  /** Whether this list is visible. Only the visible list has its full height and shows error toasts. */
  autoHeight: boolean
  /** Called when cached or fetched content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/** Creates the options for `useFamilyData` that all lists on the home screen share. */
export const buildTabLoadOptions = ({autoHeight, activityCallback}: TabListProps) => ({
  failedText: autoHeight ? t('common_network_anomaly') : undefined,
  onShown: activityCallback,
  onLoaded: endPullToRefresh,
  onFailed: endPullToRefresh,
})

/** Tells the home screen that a list has finished loading. `usePullToRefresh` then hides its spinner. */
export const endPullToRefresh = () => sendSceneMessage({messageType: 'refreshFinished'})
