import {chromium} from 'playwright-core'
import {findChromium} from '../../tools/findChromium.mjs'
import {startServer} from '../server/startServer.mjs'

const {PHONE} = process.env

/** Starts what all browser tests share: a workbench, unless PHONE names one that runs already, and a browser. */
export default async function startBrowser({provide}) {
  // As with npm start; else each would prepare the libraries anew.
  process.env.NODE_ENV = 'development'
  const server = PHONE ? undefined : await startServer({port: 4400, liveUpdates: false})
  const browser = await chromium.launchServer({executablePath: findChromium()})
  provide('phone', server?.address ?? PHONE)
  provide('browser', browser.wsEndpoint())
  return async () => {
    await browser.close()
    await server?.close()
  }
}
