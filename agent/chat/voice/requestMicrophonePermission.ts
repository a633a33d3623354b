import {Toast} from '@app/kits/agent/Toast'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getCameraPicPermission} from '../../core/bridge'

/** Asks the user for permission to record, and shows a toast if it isn't given. */
export async function requestMicrophonePermission(): Promise<boolean> {
  let isAllowed = false
  try {
    const response = await getCameraPicPermission('Audio')
    isAllowed = Boolean(response?.enable)
  } catch (failure) {
    reportError(failure)
  }
  if (!isAllowed) Toast.info(t('device_manager_device_permission_record'))
  return isAllowed
}
