import {serverNow} from '@app/runtime/request/requestTime'
import {useFamilyData} from '../../common/scene/useFamilyData'
import {type ArmedExecuteStatus, QueryArmedExecuteStatus} from '../../core/services/armedServices'

/** Loads when and how the home was last armed or disarmed. */
export function useLastExecution() {
  const {value, refetch} = useFamilyData({
    // Cached so that `ArmExecutionBar` appears immediately. If it appeared late, it would shift the buttons below, and
    // the user might tap the wrong mode.
    key: 'RN_Recommend_Data_FamilyId_ArmStatus',
    requestData: familyId => QueryArmedExecuteStatus({familyId}),
    parseData: (status, _familyId, source) => ({
      ...(status as ArmedExecuteStatus),
      // Forces a re-render when the date or the time zone changes, as both affect the displayed time.
      midnight: new Date(serverNow()).setHours(0, 0, 0, 0),
      isFromServer: source === 'network',
    }),
  })
  return {
    /** Undefined until the server has responded, because the home may have been armed since it was cached. */
    lastExecution: value?.isFromServer ? value : undefined,
    /** For display only: the cached value until the server has responded. */
    displayedExecution: value,
    refetchLastExecution: refetch,
  }
}
