import {Toast} from '@app/kits/scene/Toast'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {Clipboard} from 'react-native'
import {readApp} from '../../core/appModel'
import {getShareVideoCopyLinkBaseUrl} from '../../core/getShareVideoCopyLinkBaseUrl'
import type {Id} from '../../core/types'
import {buildShareLink} from './buildShareLink'

/** Copies the URL of a product's web page to the clipboard and shows a toast with the result. */
export async function copyShareLink(productId: Id | undefined): Promise<void> {
  if (productId === undefined || productId === '') {
    Toast.info(t('common_copy_failed_tip'))
    return
  }
  try {
    const {language, countryCode} = readApp()
    const pageUrl = await getShareVideoCopyLinkBaseUrl()
    Clipboard.setString(buildShareLink(pageUrl, {productId, language, countryCode}))
    Toast.info(t('common_copy_success'))
  } catch (failure) {
    reportError(failure)
    Toast.info(t('common_copy_failed_tip'))
  }
}
