import {Toast} from '@app/kits/agent/Toast'
import {isCanceled} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getConstantUrl, getDeviceDetail, getDeviceInfo, openNewPage, openUrl, startModule} from '../bridge'
import {showOpenFailure} from '../showOpenFailure'
import {parseTaskLink, type TaskLink, type TaskTarget} from './parseTaskLink'
import {routeMap} from './routeMap'

/** Opens a task link from an answer. Errors are shown in a toast, so callers don't need to await the result. */
export async function parseTaskMode(link: unknown): Promise<void> {
  if (typeof link !== 'string' || !link) return showFailure()
  const {device, target} = parseTaskLink(link, routeMap)
  if (device && !(await isDeviceAvailable(device))) return Toast.info(t('play_device_does_not_exist'))
  try {
    await openTarget(target)
  } catch (failure) {
    // The user closed the page that the host had opened, which isn't an error.
    if (target.kind === 'hostLink' && isCanceled(failure)) return
    reportError(failure)
    showFailure()
  }
}

const showFailure = () => Toast.info(t('home_details_member_invalid_operation_fail_toast'))

async function isDeviceAvailable({did, pid}: NonNullable<TaskLink['device']>): Promise<boolean> {
  const isListed = await getDeviceInfo({did, pid}).then(
    () => true,
    () => false,
  )
  if (isListed) return true
  return getDeviceDetail({deviceId: did, productId: pid}).then(
    detail => Boolean(detail?.status),
    () => false,
  )
}

async function openTarget(target: TaskTarget): Promise<void> {
  switch (target.kind) {
    case 'plugin':
      await startModule(target.request)
      break
    case 'webPage': {
      const url = await fetchPageUrl(target.key)
      // If the page can't be opened, show the same toast as for other web links.
      openUrl(url).catch(showOpenFailure)
      break
    }
    case 'hostLink':
      await openNewPage(target.link)
      break
    case 'unknown':
      throw new Error('Unknown target of task link')
  }
}

/** Asks the host for the URL of a web page by its key. */
async function fetchPageUrl(key: string | undefined): Promise<string> {
  // A path that isn't a web page has no key. The host is asked all the same, but has no URL for it.
  const answer = await getConstantUrl({urlKeys: [key ?? null]})
  const {urls = []} = JSON.parse(answer) as {urls?: readonly {key?: string; url?: string}[]}
  const page = urls.find(page => page.key === key)
  if (!page?.url) throw new Error(`The host returned no URL for page ${key}`)
  return page.url
}
