import {t} from '@app/runtime/i18n/t'
import {useFamilyData} from '../../common/scene/useFamilyData'
import {type ArmedExecuteStatus, QueryArmedExecuteStatus} from '../../core/services/armedServices'
import {formatLastExecution} from './formatLastExecution'

/** Loads when and how the home was last armed or disarmed. */
export function useLastExecution() {
  const lastExecution = useFamilyData({
    // Cached so that `ArmExecutionBar` appears immediately. If it appeared late, it would shift the buttons below, and
    // the user might tap the wrong mode.
    key: 'RN_Recommend_Data_FamilyId_ArmStatus',
    requestData: familyId => QueryArmedExecuteStatus({familyId}),
    parseData(response, _familyId, source) {
      const execution = response as ArmedExecuteStatus
      return {
        // Formatted on each load, because the text depends on the date and the time zone.
        text: formatLastExecution(execution),
        // Undefined until the server has responded, because the home may have been armed since its status was cached.
        execution: source === 'network' ? execution : undefined,
      }
    },
    onSettled: replaceCachedText,
  })

  /**
   * Replaces the cached text by an error if the first request has failed, because somebody else may have armed or
   * disarmed the home since. An empty text stays empty, as the bar would appear and shift the buttons below.
   */
  function replaceCachedText(): void {
    lastExecution.change(last => {
      const hasServerResponded = last.execution !== undefined
      if (hasServerResponded || !last.text) return last
      return {...last, text: t('common_network_anomaly')}
    })
  }
  return lastExecution
}
