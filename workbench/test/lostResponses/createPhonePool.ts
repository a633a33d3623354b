import {afterAll} from 'vitest'
import {type OpenPhone, openPhone} from '../openPhone'

export interface PooledPhone extends Pick<OpenPhone, 'page' | 'front'> {
  /** Texts of the alerts shown since the phone was taken from the pool. */
  alerts: Set<string>
}

declare const hear: (words: string) => void

/** Runs in every page and passes the texts of alerts to the test. */
const forwardAlerts = () =>
  new MutationObserver(() => {
    for (const {textContent} of document.querySelectorAll('[role=alert]')) hear(textContent ?? '')
  }).observe(document, {childList: true, subtree: true})

export type PhonePool = ReturnType<typeof createPhonePool>

/** Pool of simulated phones that tests reuse, because resetting a phone is much faster than opening a new one. */
export function createPhonePool() {
  const free: PooledPhone[] = []
  const closing: (() => unknown)[] = []
  afterAll(async () => {
    for (const close of closing) await close()
  })

  async function openNewPhone(): Promise<PooledPhone> {
    const {page, front} = await openPhone('', {onTestFinished: close => void closing.push(close as () => unknown)})
    const alerts = new Set<string>()
    await page.exposeFunction('hear', (words: string) => alerts.add(words))
    await page.addInitScript(forwardAlerts)
    return {page, front, alerts}
  }

  return {
    /** Returns a phone in its initial state, opened with a URL query such as "?edition=oem". */
    async take(address: string): Promise<PooledPhone> {
      const phone = free.pop() ?? (await openNewPhone())
      await phone.page.goto(new URL(`/${address}&bare=1`, phone.page.url()).href)
      phone.alerts.clear()
      return phone
    },
    /** Returns a phone to the pool. Call it only after a test that passed. */
    async giveBack(used: PooledPhone) {
      await used.page.evaluate(async () => {
        for (const {key} of phone.containers()) phone.close(key)
        await phone.cloud({restore: true})
        localStorage.clear()
      })
      free.push(used)
    },
  }
}
