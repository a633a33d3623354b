import {type Browser, type BrowserContext, chromium, type Page} from 'playwright-core'
import {inject, onTestFinished} from 'vitest'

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

/** Owner of a page, which closes the page in the end. By default, that is the current test. */
export interface PageOwner {
  onTestFinished(close: () => Promise<void>): void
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

/** Opens an empty page with the size of a phone and a storage of its own, and closes it after the test. */
export async function openBrowserPage(test: PageOwner = {onTestFinished}): Promise<Page> {
  let context: BrowserContext | undefined
  test.onTestFinished(async () => {
    await context?.close()
  })
  browser ??= launchBrowser()
  const launched = await browser
  context = await launched.newContext({viewport: {width: 390, height: 844}})
  const page = await context.newPage()
  page.setDefaultTimeout(TIMEOUT_MS)
  return page
}
