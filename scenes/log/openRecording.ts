import {t} from '@app/runtime/i18n/t'
import {ifAndroid} from '@app/runtime/phone/isAndroid'
import {tellFailure} from '@app/runtime/screen/tellFailure'
import {readApp} from '../core/appModel'
import {gotoSingleRecordPage} from '../core/bridge'
import {currentFamily} from '../core/currentFamily'
import {GetRecordListByToken} from '../core/services/logServices'
import {tellNotOpened} from '../core/tellNotOpened'
import type {RunAction} from './runLog'

const IN_CLOUD = '1'

let isOpening = false

/** Has the host play what a command recorded. While one recording is on its way, no other is asked for. */
export async function openRecording(
  action: RunAction,
  token: string,
  setLoading: (on: boolean) => void,
): Promise<void> {
  if (isOpening) return
  isOpening = true
  setLoading(true)
  const {productId = '', channelId = ''} = action
  const deviceId = String(action.entityId ?? '')
  const {familyId} = currentFamily(readApp())
  try {
    const reply = await GetRecordListByToken({familyId, productId, deviceId, channelId, alarmId: token})
    const {multiView = '', videoType = '', cloudRecords = [], localRecords = []} = reply ?? {}
    gotoSingleRecordPage({
      deviceId,
      productId,
      channelId,
      videotapeType: ifAndroid('execute', 'videotape'),
      multiRecordNodes: JSON.stringify(videoType === IN_CLOUD ? cloudRecords : localRecords),
      multiView,
    }).catch(tellNotOpened)
  } catch (failure) {
    tellFailure(failure, t('common_connection_server_failed'))
  }
  isOpening = false
  setLoading(false)
}
