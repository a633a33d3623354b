import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useVisit} from '@app/runtime/screen/useVisit'
import {toast} from '@app/ui/toast'
import {useStore} from '../../core/appModel'
import {caches} from '../../core/caches'
import {withLoading} from '../../core/loading'
import {EncryptPermissonGet, EncryptPermissonSet} from '../../core/services/decryptionPermission'
import {protectModuleConfig} from '../../core/settings/config'
import {showFailure} from '../../core/showFailure'

const {chargeType} = protectModuleConfig

/**
 * Provides whether the user has withdrawn the service's permission to read encrypted recordings, and a function to grant
 * it again. `isNeeded`: whether a plan is active. Without one, the permission isn't fetched.
 */
export function useDecryptionPermission(isNeeded: boolean) {
  // Cached, so that the banner doesn't shift the layout on the next visit.
  const isWithdrawn = useStore(() => caches.withdrawnStore.read()?.data === true)
  const startRequest = useRaceGuard()

  function fetchPermission() {
    const isNewest = startRequest()
    if (!isNeeded) return
    EncryptPermissonGet({chargeType}).then(({encryptFlag}) => {
      if (isNewest()) caches.withdrawnStore.write({data: encryptFlag === false})
    }, reportError)
  }
  useVisit(fetchPermission, String(isNeeded))

  async function grant() {
    try {
      await withLoading(EncryptPermissonSet({chargeType, encryptFlag: true}))
      // Outdates a running `fetchPermission`, whose response could still say that the permission is withdrawn.
      startRequest()
      caches.withdrawnStore.write({data: false})
      toast.info(t('common_open_success'))
    } catch (failure) {
      reportError(failure)
      showFailure(failure, t('common_swicth_enable_fail_toast'))
    }
  }

  return {isWithdrawn, grant}
}
