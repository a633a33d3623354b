import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {ifAndroid} from '@app/runtime/phone/isAndroid'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'
import {gotoSingleRecordPage} from '../core/bridge'
import {readScreenFamily} from '../core/screenFamily'
import {GetRecordListByToken} from '../core/services/logServices'
import {showOpenFailure} from '../core/showOpenFailure'
import type {RunAction} from './runLog'

const IN_CLOUD = '1'

/** Whether the user is still waiting for the recording that is being looked up. */
let isUserWaiting = () => false

/**
 * Looks up the recording of a command and has the host play it if `isWanted` still returns true. Ignores further calls
 * while the user is waiting.
 */
export async function openRecording(
  action: RunAction,
  token: string,
  isWanted: () => boolean,
  setLoading: (on: boolean) => void,
): Promise<void> {
  if (isUserWaiting()) return
  isUserWaiting = isWanted
  setLoading(true)
  const {productId = '', channelId = ''} = action
  const deviceId = String(action.entityId ?? '')
  const {familyId} = readScreenFamily()
  try {
    const reply = await GetRecordListByToken({familyId, productId, deviceId, channelId, alarmId: token})
    const {multiView = '', videoType = '', cloudRecords = [], localRecords = []} = reply ?? {}
    if (isWanted())
      gotoSingleRecordPage({
        deviceId,
        productId,
        channelId,
        videotapeType: ifAndroid('execute', 'videotape'),
        multiRecordNodes: JSON.stringify(videoType === IN_CLOUD ? cloudRecords : localRecords),
        multiView,
      }).catch(showOpenFailure)
  } catch (failure) {
    if (isWanted()) showFailureToast(failure, t('common_connection_server_failed'))
    else reportError(failure)
  }
  if (isUserWaiting === isWanted) isUserWaiting = () => false
  setLoading(false)
}
