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

/** Lookup in progress. */
let currentLookup: {isWanted(): boolean} | undefined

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
  if (currentLookup?.isWanted()) return
  const lookup = {isWanted}
  currentLookup = lookup
  setLoading(true)
  const {productId = '', channelId = ''} = action
  const deviceId = String(action.entityId ?? '')
  const {familyId} = readScreenFamily()
  try {
    const recording = await GetRecordListByToken({familyId, productId, deviceId, channelId, alarmId: token})
    if (isWanted()) playRecording({deviceId, productId, channelId}, recording)
  } catch (failure) {
    if (isWanted()) showFailureToast(failure, t('common_connection_server_failed'))
    else reportError(failure)
  }
  if (currentLookup === lookup) currentLookup = undefined
  setLoading(false)
}

type Recording = Awaited<ReturnType<typeof GetRecordListByToken>>

/** Has the host play a recording. */
function playRecording(device: {deviceId: string; productId: string; channelId: string}, recording: Recording): void {
  const {multiView = '', videoType = '', cloudRecords = [], localRecords = []} = recording ?? {}
  const records = videoType === IN_CLOUD ? cloudRecords : localRecords
  gotoSingleRecordPage({
    ...device,
    videotapeType: ifAndroid('execute', 'videotape'),
    multiRecordNodes: JSON.stringify(records),
    multiView,
  }).catch(showOpenFailure)
}
