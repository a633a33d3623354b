import {Toast} from '@app/kits/agent/Toast'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {copyToSharedFolder, fileSystem, requestSystemPermissions} from '@app/runtime/phone/fileSystem'
import {uniqueFileName} from './uniqueFileName'

/** Copies a downloaded file to the phone's download folder, if the user allows it, and shows the path. */
export async function saveFile(path: string, fileName: string): Promise<void> {
  try {
    const isAllowed = await requestSystemPermissions()
    if (isAllowed !== true) {
      Toast.info(t('audio_file_save_fail'))
      return
    }
    const folder = `${fileSystem.downloadFolder()}/${isMainland() ? 'mainland' : 'oversea'}`
    const savedPath = await copyToSharedFolder(path, folder, uniqueFileName(fileName))
    Toast.info(t('support_file_download_saving_path', {param0: savedPath}))
  } catch (failure) {
    reportError(failure)
    Toast.info(t('audio_file_save_fail'))
  }
}
