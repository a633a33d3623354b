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
  return link && `${link}${link.includes('?') ? '&' : '?'}lan=${lang}`
}

const findUrl = (links: unknown, name: 'key' | 'type') =>
  String(parseRecords(links).find(link => link[name] === PAGE)?.url ?? '')

async function fetchLinkFromHost(): Promise<string> {
  try {
    return findUrl(toRecord(await getConstantUrl([PAGE]))?.urls, 'key')
  } catch (failure) {
    reportGoodsError('Failed to fetch cloud service agreement URL', 'termsLink', failure)
    return ''
  }
}

async function fetchLinkFromServer(): Promise<string> {
  try {
    return findUrl((await getH5Host()).urlConfig?.pages, 'type')
  } catch {
    // The request layer has already reported the error.
    return ''
  }
}
