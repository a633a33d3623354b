import {t} from '@app/runtime/i18n/t'
import {openUrl} from '@app/services/base/openUrl'
import {toast} from '@app/ui/toast'
import {openWebContainer, postNative} from '../../../core/bridge'
import {termsLink} from '../../../core/texts/termsLink'

/** Opens the terms of the cloud service, or shows an error toast if there is no link to them. */
export async function openTerms(): Promise<void> {
  const link = await termsLink()
  if (link) openUrl(link, {}, {postNative, openWebContainer})
  else toast.info(t('vasGoods:error.operateFail'))
}
