import type {CorruptionMode, ResponseOverrides} from '../../cloud/types'

export interface PageLaunch {
  component: string
  ext?: object | undefined
  /** Identifies the page in failure messages. Missing if it opens with its component's sample parameters. */
  name?: string
  /** Label of the button to press once the page is open. */
  press?: string
}

interface CorruptionRound {
  moduleKey: string
  mode: CorruptionMode
  /** Responses to use in place of the server's own, before they are corrupted. */
  answers: ResponseOverrides
  launches: readonly PageLaunch[]
  /** Components that may show nothing. */
  optionalViews: readonly string[]
}

/**
 * Opens pages on top of each other while the server corrupts its responses, and returns what went wrong. Runs in the
 * phone's page and can't use anything outside this function, because only its source code is sent there.
 */
export async function findFaults(round: CorruptionRound): Promise<string[]> {
  const {moduleKey, mode, answers, launches, optionalViews} = round
  const CHECK_INTERVAL_MS = 25
  const MAX_CHECKS = 6000
  /** Number of consecutive checks without any activity after which the pages are idle. */
  const IDLE_CHECKS = 16
  /** Number of checks after which a blank page is a fault. */
  const MAX_BLANK_CHECKS = 200
  const waitForNextCheck = () => new Promise(done => setTimeout(done, CHECK_INTERVAL_MS))

  const oldRequestCount = phone.requests().length
  const oldRecordCount = phone.records().length
  const getNewRequests = () => phone.requests().slice(oldRequestCount)
  const getNewRecords = () => phone.records().slice(oldRecordCount)
  /** Returns the open containers of plug-ins, without those of the host app. */
  const getPluginContainers = () => phone.containers().filter(({context}) => context)

  const countLogEntries = () => phone.calls().length + phone.requests().length + phone.records().length
  const isLoading = () =>
    getNewRequests().some(({status}) => status === undefined) ||
    getPluginContainers().some(({key}) => !phone.getElement(key))

  /**
   * Waits until all requests are answered and nothing new is logged. Returns false if that doesn't happen within a
   * number of checks. They aren't limited by time, because a busy page delays the checks, too.
   */
  async function waitUntilIdle(): Promise<boolean> {
    let entryCount = 0
    let idleChecks = 0
    for (let check = 0; check < MAX_CHECKS; check++) {
      await waitForNextCheck()
      const newEntryCount = countLogEntries()
      const isIdle = newEntryCount === entryCount && !isLoading()
      idleChecks = isIdle ? idleChecks + 1 : 0
      if (idleChecks === IDLE_CHECKS) return true
      entryCount = newEntryCount
    }
    return false
  }

  const faults: string[] = []
  await phone.cloud({corruption: mode, answers})
  const pages = launches.map(launch => ({...launch, key: phone.open(moduleKey, launch.component, launch.ext)}))
  if (!(await waitUntilIdle())) faults.push('Pages never became idle')

  const pagesWithButton = pages.filter(({press}) => press)
  for (const {key, press} of pagesWithButton)
    phone.getElement(key)?.querySelector<HTMLElement>(`[aria-label="${press}"]`)?.click()
  if (pagesWithButton.length > 0 && !(await waitUntilIdle()))
    faults.push('Pages never became idle after their buttons were pressed')

  for (const {error_message} of getNewRecords()) {
    const message = String(error_message)
    if (/TypeError|RangeError|ReferenceError|not valid as a React child/.test(message)) faults.push(message)
  }

  for (const {key, component} of getPluginContainers()) {
    const name = pages.find(page => page.key === key)?.name ?? 'sample parameters'
    if (phone.hasFailed(key)) faults.push(`${component} (${name}) shows an error page`)
  }

  // A page without data shows a message and then closes, so wait for that before calling it blank.
  const getBlankContainers = () =>
    getPluginContainers().filter(({key, component}) => !optionalViews.includes(component) && !phone.hasContent(key))
  for (let check = 0; check < MAX_BLANK_CHECKS && getBlankContainers().length > 0; check++) await waitForNextCheck()
  for (const {component} of getBlankContainers()) faults.push(`${component} shows nothing`)

  const requestCounts: Record<string, number> = {}
  for (const {method} of getNewRequests()) requestCounts[method] = (requestCounts[method] ?? 0) + 1
  for (const [method, count] of Object.entries(requestCounts)) {
    // A method that is called this often means that a page is caught in a request loop.
    if (count > 3 * launches.length + 5) faults.push(`${method} was requested ${count} times`)
  }

  for (const {key} of phone.containers().reverse()) phone.close(key)
  return faults
}
