import {type Browser, chromium, type Frame, type Locator, type Page} from 'playwright-core'
import {expect, inject, onTestFinished, type TestContext} from 'vitest'

declare module 'vitest' {
  export interface ProvidedContext {
    /** URL of the simulated phone. */
    phone: string
    /** Launch options of the browser. */
    browser: {executablePath: string; args: string[]}
    /** How many times slower the machine is than when idle, at least 1. */
    pace: number
  }
}

export interface OpenPhone {
  page: Page
  /** Waits until the front page shows content, and returns its frame. */
  front(): Promise<Frame>
  /** Waits until the newest page or view of this component shows content, and returns its root element. */
  root(component: string): Promise<Locator>
  /** Expects no crashes and no reported errors. `place` is included in the failure message. */
  expectNoErrors(place?: string): Promise<void>
}

/** Timeout for everything that a browser test waits for. It's long, because only a failing test reaches it. */
const TIMEOUT_MS = 60_000 * inject('pace')

/** Browser shared by all tests of this worker. If it exits or fails to start, the next test launches a new one. */
let browser: Promise<Browser> | undefined

function launchBrowser(): Promise<Browser> {
  const launched = chromium.launch({...inject('browser'), timeout: TIMEOUT_MS})
  const forget = () => {
    browser = undefined
  }
  launched.then(started => started.on('disconnected', forget), forget)
  return launched
}

/**
 * Opens the simulated phone with a URL query such as "?open=ZadudidarazUrede/Home&dark=1" and closes it after the test.
 * Concurrent tests must pass their own test context.
 */
export async function openPhone(
  query: string,
  test: Pick<TestContext, 'onTestFinished'> = {onTestFinished},
): Promise<OpenPhone> {
  const closing: (() => Promise<void>)[] = []
  test.onTestFinished(async () => {
    for (const close of closing) await close()
  })
  browser ??= launchBrowser()
  const context = await (await browser).newContext({viewport: {width: 390, height: 844}})
  closing.push(() => context.close())
  const page = await context.newPage()
  page.setDefaultTimeout(TIMEOUT_MS)
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(failure.stack || String(failure)))
  await page.goto(`${inject('phone')}/${query || '?'}&bare=1`)

  /**
   * Waits until the newest page or view of a plug-in shows content, and returns its frame and root element. With
   * `component`, others are ignored. If the page closes meanwhile, waits for the next one.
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
      // Skip pages of the host app, which have no `context`. One of them may be in front.
      name => phone.containers().findLast(({component, context}) => context && (!name || component === name)),
      component,
    )
    const opened = await handle.jsonValue()
    const frame = await (await page.waitForSelector(`iframe[name="${opened?.context}"]`)).contentFrame()
    if (!opened || !frame) throw new Error('The plug-in frame was not found')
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
        phone
          .records('f_error_msg_report')
          // Ignore reports about the App Store and about empty offer lists, which aren't errors. Also ignore requests
          // that a closed page still sends, because they fail only in a browser.
          .filter(
            record =>
              !/"getAppStoreInfo"|Product list empty|No product data|Document is already detached/.test(
                String(record.error_message),
              ),
          ),
      )
      expect({crashes, reported}, place).toEqual({crashes: [], reported: []})
    },
  }
}
