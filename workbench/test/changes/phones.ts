import {afterAll} from 'vitest'
import {type OpenPhone, openPhone} from '../openPhone'

export interface UsedPhone extends Pick<OpenPhone, 'page' | 'front'> {
  /** What notices have said since it was taken. */
  heard: Set<string>
}

declare const hear: (words: string) => void

/** In every page: tells the journey what notices say. */
const listen = () =>
  new MutationObserver(() => {
    for (const {textContent} of document.querySelectorAll('[role=alert]')) hear(textContent ?? '')
  }).observe(document, {childList: true, subtree: true})

export type SharedPhones = ReturnType<typeof sharePhones>

/** Phones that one journey hands on to the next: to start one afresh takes a fraction of the time that a new one does. */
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
    /** One as on the first day, at an address such as "?edition=oem". */
    async take(address: string): Promise<UsedPhone> {
      const phone = free.pop() ?? (await unpack())
      await phone.page.goto(new URL(`/${address}&bare=1`, phone.page.url()).href)
      phone.heard.clear()
      return phone
    },
    /** Only after a journey that ended well. */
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
