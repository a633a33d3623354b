import {findChromium} from '../../tools/findChromium.mjs'
import {startServer} from '../server/startServer.mjs'

const {PHONE} = process.env

/** Starts the workbench that all browser tests share, unless PHONE names one that runs already. */
export default async function startBrowser({provide}) {
  // As with npm start; else each would prepare the libraries anew.
  process.env.NODE_ENV = 'development'
  const server = PHONE ? undefined : await startServer({port: 4400, liveUpdates: false, bundled: true})
  provide('phone', server?.address ?? PHONE)
  provide('browser', findChromium() ?? '')
  return () => server?.close()
}
