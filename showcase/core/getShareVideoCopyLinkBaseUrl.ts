import {edition} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {getOAuthInfo} from './bridge'

const testHost = /dvl-v2|func-v2|app-v2-debug|app-testing|-test/i

/** Returns the URL of the public web page that shows a product's video. */
export async function getShareVideoCopyLinkBaseUrl(): Promise<string> {
  const signIn = await getOAuthInfo().catch(failure => void reportError(failure))
  const isTestHost = testHost.test(String(signIn?.host ?? ''))
  const {release, test} = edition.config.productPageHosts
  return `https://${isTestHost ? test : release}/orvelshop/productVideo`
}
