import {chromium} from 'playwright-core'
import {findChromium} from '../../tools/findChromium.mjs'
import {startServer} from '../server/startServer.mjs'

const {PHONE} = process.env
/** Maximum time in milliseconds that an idle machine takes to start a browser and open the first page. */
const IDLE_START_MS = 1500

/**
 * Opens a page in a first browser. Returns how many times slower the machine is than when idle, and the launch options
 * for the browsers of the tests.
 */
async function tryBrowser(phone) {
  const executablePath = findChromium()
  const started = performance.now()
  const server = await chromium.launchServer({executablePath, timeout: 0})
  const browser = await chromium.connect(server.wsEndpoint(), {timeout: 0})
  const page = await browser.newPage()
  page.setDefaultTimeout(2 * 60_000)
  await page.goto(`${phone}/?open=workbench/Kits&bare=1`)
  await page.frameLocator('iframe').getByRole('button').first().waitFor()
  const pace = Math.max(1, (performance.now() - started) / IDLE_START_MS)
  // Chromium uses only the last flag of this name, so extend the one that Playwright passes.
  const flagName = '--disable-features='
  const disabledFeatures = server.process().spawnargs.find(word => word.startsWith(flagName)) ?? flagName
  await server.close()
  const args = [
    // Otherwise Chromium blocks audio until the first user gesture.
    '--autoplay-policy=no-user-gesture-required',
    // Disable the address bar's pop-ups. They are never visible in tests, but add two pages for each page that opens.
    `${disabledFeatures},WebUIOmniboxPopup,WebUIOmniboxAimPopup`,
  ]
  return {pace, browser: {executablePath, args}}
}

/**
 * Starts the server of the simulated phone for all browser tests, unless `PHONE` is the URL of a running one. On a slow
 * machine, tests get more time and fewer of them run in parallel.
 */
export default async function setUpBrowserTests({config, provide}) {
  // Vitest sets this to `test`, which would put libraries such as Reanimated into their unit test mode.
  process.env.NODE_ENV = 'development'
  const server = PHONE ? undefined : await startServer({port: 4400, liveUpdates: false, bundled: true})
  const phone = server?.address ?? PHONE
  const {pace, browser} = await tryBrowser(phone)
  if (pace > 1) console.log(`Slow machine: browser test timeouts multiplied by ${pace.toFixed(1)}`)
  config.expect.poll.timeout *= pace
  config.maxWorkers = Math.ceil(config.maxWorkers / Math.min(pace, 2))
  provide('phone', phone)
  provide('browser', browser)
  provide('pace', pace)
  return () => server?.close()
}
