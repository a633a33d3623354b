import {edition} from '@app/runtime/edition/edition'
import {recordOf} from '@app/runtime/read/recordOf'
import {getConstantUrl} from '../bridge'
import {noteGoodsError} from '../goods/noteGoodsError'
import {records} from '../records/fields'
import {getH5Host} from '../services/resources'
import {protectModuleConfig} from '../settings/config'
import {isOEM} from '../settings/editionSwitches'
import {localizedLink} from './localizedLink'

const PAGE = 'userStorageStrategy'

/**
 * Returns the link to the cloud service's terms in the app's language. It's empty if it can't be fetched at the moment,
 * so try again later.
 */
export async function termsLink(): Promise<string> {
  const {lang} = protectModuleConfig
  if (isOEM) return localizedLink(lang, edition.config.cloudStorageProtocol)
  const link = (await linkOfHost()) || (await linkOfServer())
  return link && `${link}${link.includes('?') ? '&' : '?'}lan=${lang}`
}

const urlOf = (links: unknown, name: 'key' | 'type') =>
  String(records(links).find(link => link[name] === PAGE)?.url ?? '')

async function linkOfHost(): Promise<string> {
  try {
    return urlOf(recordOf(await getConstantUrl([PAGE]))?.urls, 'key')
  } catch (failure) {
    noteGoodsError('Failed to fetch cloud service agreement URL', 'termsLink', failure)
    return ''
  }
}

async function linkOfServer(): Promise<string> {
  try {
    return urlOf((await getH5Host()).urlConfig?.pages, 'type')
  } catch {
    // The request layer has already reported the error.
    return ''
  }
}
