import {type Browser, chromium, type Frame, type Locator, type Page} from 'playwright-core'
import {expect, inject, onTestFinished, type TestContext} from 'vitest'

declare module 'vitest' {
  export interface ProvidedContext {
    /** Address of the workbench. */
    phone: string
    /** How a browser starts. */
    browser: {executablePath: string; args: string[]}
    /** How many times slower than at rest the machine is; 1 at least. */
    pace: number
  }
}

export interface OpenPhone {
  page: Page
  /** The frame of the page in front, once it shows something. */
  front(): Promise<Frame>
  /** What the newest page or view draws that was opened with this component, once it shows something. */
  root(component: string): Promise<Locator>
  /** Expects that nothing has crashed and that no error was reported. A failure names the place. */
  expectNoErrors(place?: string): Promise<void>
}

/** For whatever a journey waits for: only what never comes takes so long. */
const LONGEST_MS = 60_000 * inject('pace')

/** One for all that this worker runs. Should it fail or end by itself, the next test gets a new one. */
let browser: Promise<Browser> | undefined

function launch(): Promise<Browser> {
  const launched = chromium.launch({...inject('browser'), timeout: LONGEST_MS})
  const forget = () => {
    browser = undefined
  }
  launched.then(started => started.on('disconnected', forget), forget)
  return launched
}

/**
 * Opens the phone at an address such as "?open=ZadudidarazUrede/Home&dark=1", for the length of one test. Tests that run
 * side by side hand in their context.
 */
export async function openPhone(
  address: string,
  test: Pick<TestContext, 'onTestFinished'> = {onTestFinished},
): Promise<OpenPhone> {
  const closing: (() => Promise<void>)[] = []
  test.onTestFinished(async () => {
    for (const close of closing) await close()
  })
  browser ??= launch()
  const context = await (await browser).newContext({viewport: {width: 390, height: 844}})
  closing.push(() => context.close())
  const page = await context.newPage()
  page.setDefaultTimeout(LONGEST_MS)
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(failure.stack || String(failure)))
  await page.goto(`${inject('phone')}/${address || '?'}&bare=1`)

  /**
   * The frame in which a page or view runs, once that shows something there; the newest of its component, or of all. One
   * that closes meanwhile hands over to the next.
   */
  async function find(component?: string): ReturnType<typeof findNewest> {
    try {
      return await findNewest(component)
    } catch (failure) {
      if (/detached/.test(String(failure))) return find(component)
      throw failure
    }
  }

  async function findNewest(component?: string) {
    const handle = await page.waitForFunction(
      // A page of the app may lie over it.
      name => phone.containers.findLast(({component, context}) => context && (!name || component === name)),
      component,
    )
    const opened = await handle.jsonValue()
    const frame = await (await page.waitForSelector(`iframe[name="${opened?.context}"]`)).contentFrame()
    if (!opened || !frame) throw new Error('The page in front is none of a plug-in')
    await frame.waitForFunction(key => {
      const root = document.getElementById(key)
      return root?.textContent?.trim() || root?.querySelector('img')
    }, opened.key)
    return {frame, root: frame.locator(`#${opened.key}`)}
  }

  return {
    page,
    front: async () => (await find()).frame,
    root: async component => (await find(component)).root,
    async expectNoErrors(place) {
      const reported = await page.evaluate(() =>
        phone.records
          .map(({record}) => record)
          // The log also learns which App Store a phone uses, and that nothing is sold for so many cameras, which are no
          // errors. Nor is what a closed page still wanted to ask: a phone's scripts outlive their pages, a browser's don't.
          .filter(
            record =>
              record.event_id === 'f_error_msg_report' &&
              !/"getAppStoreInfo"|Product list empty|No product data|Document is already detached/.test(
                String(record.error_message),
              ),
          ),
      )
      expect({crashes, reported}, place).toEqual({crashes: [], reported: []})
    },
  }
}
