import {existsSync} from 'node:fs'
import {delimiter, join} from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const candidatePaths = [
  ...(process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name))),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

/** Returns the path of the browser to test with: the one in `CHROMIUM`, or else the first one installed. */
export function findChromium() {
  const named = process.env.CHROMIUM
  if (named && !existsSync(named)) throw Error(`CHROMIUM is set to ${named}, which does not exist`)
  return named || candidatePaths.find(existsSync)
}
