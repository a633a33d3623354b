import {t} from '@app/runtime/i18n/t'
import {sendSceneMessage} from '../core/messages'

export interface TabListProps {
  /** Whether this list is visible. Only the visible list has its full height and shows error toasts. */
  autoHeight: boolean
  /** Called when cached or fetched content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/**
 * Creates the options for `useFamilyData` that all lists on the home screen share. `refreshMore` refreshes other data
 * after each load.
 */
export const buildTabLoadOptions = ({autoHeight, activityCallback}: TabListProps, refreshMore?: () => void) => ({
  failedText: autoHeight ? t('common_network_anomaly') : undefined,
  onShown: activityCallback,
  onSettled() {
    // Makes `usePullToRefresh` hide its spinner.
    sendSceneMessage({messageType: 'refreshFinished'})
    refreshMore?.()
  },
})
