import {afterAll} from 'vitest'
import {type OpenPhone, openPhone} from '../openPhone'

export interface UsedPhone extends Pick<OpenPhone, 'page' | 'front'> {
  /** Texts of the alerts shown since the phone was taken. */
  heard: Set<string>
}

declare const hear: (words: string) => void

/** Runs in every page and passes the texts of alerts to the test. */
const listen = () =>
  new MutationObserver(() => {
    for (const {textContent} of document.querySelectorAll('[role=alert]')) hear(textContent ?? '')
  }).observe(document, {childList: true, subtree: true})

export type SharedPhones = ReturnType<typeof sharePhones>

/** Pool of simulated phones that tests reuse, because resetting a phone is much faster than opening a new one. */
export function sharePhones() {
  const free: UsedPhone[] = []
  const closing: (() => unknown)[] = []
  afterAll(async () => {
    for (const close of closing) await close()
  })

  async function unpack(): Promise<UsedPhone> {
    const {page, front} = await openPhone('', {onTestFinished: close => void closing.push(close as () => unknown)})
    const heard = new Set<string>()
    await page.exposeFunction('hear', (words: string) => heard.add(words))
    await page.addInitScript(listen)
    return {page, front, heard}
  }

  return {
    /** Returns a phone in its initial state, opened with a URL query such as "?edition=oem". */
    async take(address: string): Promise<UsedPhone> {
      const phone = free.pop() ?? (await unpack())
      await phone.page.goto(new URL(`/${address}&bare=1`, phone.page.url()).href)
      phone.heard.clear()
      return phone
    },
    /** Returns a phone to the pool. Call it only after a test that passed. */
    async giveBack(used: UsedPhone) {
      await used.page.evaluate(async () => {
        for (const {key} of phone.containers) phone.close(key)
        await phone.cloud({restore: true})
        localStorage.clear()
      })
      free.push(used)
    },
  }
}
