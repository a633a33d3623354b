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

interface RecordingLookup {
  /** Action whose command made the recording. */
  action: RunAction
  /** Identifies the recording. */
  token: string
  /** Whether the user is still waiting for the recording. */
  isWanted(): boolean
  /** Shows or hides the spinner of this recording's own link. */
  setLoading(on: boolean): void
}

let currentLookup: RecordingLookup | undefined

/** Looks up a recording and has the host play it. Ignores further calls while the user is waiting. */
export async function openRecording(lookup: RecordingLookup): Promise<void> {
  if (currentLookup?.isWanted()) return
  currentLookup = lookup
  const {action, token, isWanted, setLoading} = lookup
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
    // Each system's host app has its own name for this type of recording.
    videotapeType: ifAndroid('execute', 'videotape'),
    multiRecordNodes: JSON.stringify(records),
    multiView,
  }).catch(showOpenFailure)
}
