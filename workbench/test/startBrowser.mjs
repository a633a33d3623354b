import {chromium} from 'playwright-core'
import {findChromium} from '../../tools/findChromium.mjs'
import {startServer} from '../server/startServer.mjs'

const {PHONE} = process.env
/** So long a machine at rest takes at most to start a browser and open a first page. */
const AT_REST_MS = 1500

/** Opens a first page, and tells how many times slower than at rest the machine is by now, and how to start the others. */
async function tryBrowser(phone) {
  const executablePath = findChromium()
  const started = performance.now()
  const server = await chromium.launchServer({executablePath, timeout: 0})
  const browser = await chromium.connect(server.wsEndpoint(), {timeout: 0})
  const page = await browser.newPage()
  page.setDefaultTimeout(2 * 60_000)
  await page.goto(`${phone}/?open=workbench/Kits&bare=1`)
  await page.frameLocator('iframe').getByRole('button').first().waitFor()
  const pace = Math.max(1, (performance.now() - started) / AT_REST_MS)
  const without = '--disable-features='
  const switchedOff = server.process().spawnargs.find(word => word.startsWith(without)) ?? without
  await server.close()
  const args = [
    // Else it refuses sound before the first touch.
    '--autoplay-policy=no-user-gesture-required',
    // What would drop down from the address bar, which nobody sees: two pages more for each of ours.
    `${switchedOff},WebUIOmniboxPopup,WebUIOmniboxAimPopup`,
  ]
  return {pace, browser: {executablePath, args}}
}

/**
 * Starts the workbench that all browser tests share, unless PHONE names one that runs already. On a slow machine they get
 * more time, and fewer run at once.
 */
export default async function startBrowser({config, provide}) {
  // As with npm start; else each would prepare the libraries anew.
  process.env.NODE_ENV = 'development'
  const server = PHONE ? undefined : await startServer({port: 4400, liveUpdates: false, bundled: true})
  const phone = server?.address ?? PHONE
  const {pace, browser} = await tryBrowser(phone)
  if (pace > 1) console.log(`Journeys get ${pace.toFixed(1)} times as long as on a machine at rest.`)
  config.expect.poll.timeout *= pace
  config.maxWorkers = Math.ceil(config.maxWorkers / Math.min(pace, 2))
  provide('phone', phone)
  provide('browser', browser)
  provide('pace', pace)
  return () => server?.close()
}
