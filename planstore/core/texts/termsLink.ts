import {edition} from '@app/runtime/edition/edition'
import {toRecord} from '@app/runtime/parse/toRecord'
import {getConstantUrl} from '../bridge'
import {reportGoodsError} from '../goods/reportGoodsError'
import {parseRecords} from '../records/fields'
import {getH5Host} from '../services/resources'
import {protectModuleConfig} from '../settings/config'
import {isOEM} from '../settings/editionSwitches'
import {localizedLink} from './localizedLink'

const PAGE = 'userStorageStrategy'

/** Returns the link to the cloud service's terms in the app's language, or an empty string if it can't be fetched. */
export async function termsLink(): Promise<string> {
  const {lang} = protectModuleConfig
  if (isOEM) return localizedLink(lang, edition.config.cloudStorageProtocol)
  const link = (await fetchLinkFromHost()) || (await fetchLinkFromServer())
  if (!link) return ''
  const separator = link.includes('?') ? '&' : '?'
  return `${link}${separator}lan=${lang}`
}

async function fetchLinkFromHost(): Promise<string> {
  try {
    const response = toRecord(await getConstantUrl([PAGE]))
    const link = parseRecords(response?.urls).find(({key}) => key === PAGE)
    return String(link?.url ?? '')
  } catch (failure) {
    reportGoodsError('Failed to fetch cloud service agreement URL', 'termsLink', failure)
    return ''
  }
}

async function fetchLinkFromServer(): Promise<string> {
  try {
    const {urlConfig} = await getH5Host()
    const link = parseRecords(urlConfig?.pages).find(({type}) => type === PAGE)
    return String(link?.url ?? '')
  } catch {
    // The request layer has already reported the error.
    return ''
  }
}
