import {useFamilyData} from '../../common/scene/useFamilyData'
import {type ArmedExecuteStatus, QueryArmedExecuteStatus} from '../../core/services/armedServices'
import {formatLastExecution} from './formatLastExecution'

/** Loads when and how the home was last armed or disarmed. */
export const useLastExecution = () =>
  useFamilyData({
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
  })
