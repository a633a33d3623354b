import type {Envelope} from '../cloud/types'
import type {CloudClient} from './createPhone'

async function post(body: object): Promise<Envelope> {
  const answer = await fetch('/host-to-cloud', {method: 'POST', body: JSON.stringify(body)})
  return answer.json()
}

/** The host app's access to the simulated server. These requests need no signature and don't appear in the log. */
export const cloudClient: CloudClient = {
  ask: async (user, method, data = {}) => (await post({user, method, data})).data,
  control: (user, settings) => post({user, settings}),
}
