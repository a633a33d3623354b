import {type Browser, chromium, type Frame, type Page} from 'playwright-core'
import {expect, inject, onTestFinished} from 'vitest'
import type {PhoneHandle} from '../page/workbench'

declare const phone: PhoneHandle
declare module 'vitest' {
  export interface ProvidedContext {
    /** Address of the workbench. */
    phone: string
    /** The browser's program. */
    browser: string
  }
}

export interface OpenPhone {
  page: Page
  /** The frame of the page in front, once it shows something. */
  front(): Promise<Frame>
  /** Expects that nothing has crashed and that no error was reported. A failure names the place. */
  expectNoErrors(place?: string): Promise<void>
}

let browser: Promise<Browser> | undefined

/** Opens the phone at an address such as "?open=ZadudidarazUrede/Home&dark=1", for the length of one test. */
export async function openPhone(address: string): Promise<OpenPhone> {
  const closing: (() => Promise<void>)[] = []
  onTestFinished(async () => {
    for (const close of closing) await close()
  })
  browser ??= chromium.launch({executablePath: inject('browser')})
  const context = await (await browser).newContext({viewport: {width: 390, height: 844}})
  closing.push(() => context.close())
  const page = await context.newPage()
  page.setDefaultTimeout(20_000)
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(failure.stack || String(failure)))
  await page.goto(`${inject('phone')}/${address || '?'}&bare=1`)

  return {
    page,
    async front() {
      const name = await page.evaluate(() => phone.containers.at(-1)?.context)
      const frame = await (await page.waitForSelector(`iframe[name="${name}"]`)).contentFrame()
      if (!frame) throw new Error('The page in front is none of a plug-in')
      await frame.waitForFunction(() => {
        const root = document.querySelector('.root')
        return root?.textContent?.trim() || root?.querySelector('img')
      })
      return frame
    },
    async expectNoErrors(place) {
      const reported = await page.evaluate(() =>
        phone.records.filter(({record}) => record.event_id === 'f_error_msg_report').map(({record}) => record),
      )
      expect({crashes, reported}, place).toEqual({crashes: [], reported: []})
    },
  }
}
