import {setTimeout as pause} from 'node:timers/promises'
import {createAgentPart} from './agent/createAgentPart'
import {createHousehold} from './household/createHousehold'
import {Late} from './Late'
import {createOffersPart} from './offers/createOffersPart'
import {createLedger} from './payment/createLedger'
import {createPaymentPart} from './payment/createPaymentPart'
import {createPlanStorePart} from './planstore/createPlanStorePart'
import {Refusal} from './Refusal'
import {createScenesPart} from './scenes/createScenesPart'
import {createServicesPart} from './services/createServicesPart'
import {createShowcasePart} from './showcase/createShowcasePart'
import type {Answers, CloudSettings, Envelope, Fields, Methods, OddWay, Streams} from './types'

/** A response to send. `body` is the envelope, or a string that is sent as is. Status 0 drops the connection. */
export type Reply = {status: number; body: Envelope | string | Fields; delayMs: number}

export type UserCloud = {
  now(): number
  reply(method: string, data: Fields, client?: Fields): Reply
  stream(method: string): Streams[string] | undefined
  control(settings: CloudSettings): void
  /** How responses to plug-ins are corrupted. The host app itself still gets the real data. */
  readonly odd: OddWay | undefined
}

export const dateText = (time: number) => new Date(time).toISOString().replace(/\.\d+Z$/, 'Z')

const isWhole = (entry: unknown): entry is {envelope: Fields | string; status?: number; delayMs?: number} =>
  typeof entry === 'object' && entry !== null && Object.hasOwn(entry, 'envelope')

/** Merges the methods of all parts. Throws if two parts have the same method. */
function join<T>(parts: Record<string, T>[]): Record<string, T> {
  const names = parts.flatMap(Object.keys)
  const twice = names.filter((name, at) => names.indexOf(name) !== at)
  if (twice.length) throw new Error(`Two parts of the cloud answer ${twice.join(', ')}`)
  return Object.assign({}, ...parts)
}

/** Creates one user's simulated server, with its own data and settings. */
export function createUserCloud(user: string, everyone: Answers): UserCloud {
  let settings: CloudSettings
  let methods: Methods
  let streams: Streams
  let answered = 0

  function restore() {
    const household = createHousehold(user)
    const ledger = createLedger()
    const planStore = createPlanStorePart({...household, ledger})
    const parts = [
      createScenesPart(household),
      createAgentPart(household),
      createShowcasePart(),
      createPaymentPart(user, ledger),
      createServicesPart(),
      createOffersPart(planStore.methods),
      planStore,
    ]
    settings = {}
    methods = join(parts.map(part => part.methods))
    streams = join(parts.map(({streams = {}}) => streams))
  }
  restore()

  const now = () => Date.now() + (settings.clockSkewMs ?? 0)
  const envelope = (code: number, desc: string, data: unknown = null): Envelope => ({
    code,
    desc,
    data,
    date: dateText(now()),
  })

  const nextFor = (method: string) => {
    const {next} = settings
    return next && (!next.method || next.method === method) ? next : undefined
  }

  function laidOver(method: string): {entry: unknown} | undefined {
    const answers = {...everyone, ...settings.answers}
    const key = [method, '*'].find(name => Object.hasOwn(answers, name))
    return key === undefined ? undefined : {entry: answers[key]}
  }

  function carryOut(method: string, data: Fields, client: Fields): Envelope {
    const act = Object.hasOwn(methods, method) ? methods[method] : undefined
    if (!act) return envelope(10001, `no fixture for ${method}`)
    try {
      return envelope(10000, 'Success', act(data, client))
    } catch (refusal) {
      if (refusal instanceof Refusal) return envelope(refusal.code, refusal.message, refusal.data)
      throw refusal
    }
  }

  return {
    now,
    reply(method, data, client = {}) {
      // Requests from the simulated phone itself skip the faults, which are meant for the plug-ins.
      if (method.startsWith('workbench.')) return {status: 200, body: carryOut(method, data, client), delayMs: 0}
      const delayMs = settings.delayMs ?? 0
      const next = nextFor(method)
      if (next) {
        settings.next = undefined
        if (next.isDone) carryOut(method, data, client)
        const code = next.code ?? (next.status || next.lost ? 10001 : 10000)
        return {
          status: next.lost ? 0 : (next.status ?? 200),
          body: envelope(code, next.desc ?? 'as asked', next.data),
          delayMs,
        }
      }
      if (settings.signedOut) return {status: 200, body: envelope(12001, 'the session has ended'), delayMs}
      const over = laidOver(method)
      if (isWhole(over?.entry))
        return {
          status: over.entry.status ?? 200,
          body: over.entry.envelope,
          delayMs: delayMs + (over.entry.delayMs ?? 0),
        }
      const body = over ? envelope(10000, 'Success', over.entry) : carryOut(method, data, client)
      answered++
      if (settings.loseEvery && answered % settings.loseEvery === 0) return {status: 0, body, delayMs}
      if (!(body.data instanceof Late)) return {status: 200, body, delayMs}
      return {status: 200, body: {...body, data: body.data.data}, delayMs: delayMs + body.data.ms}
    },
    stream(method) {
      const stream = streams[method]
      if (!stream || laidOver(method) || nextFor(method) || settings.signedOut) return undefined
      return async function* (data, gone) {
        await pause(settings.delayMs ?? 0, undefined, {signal: gone})
        yield* stream(data, gone)
      }
    },
    get odd() {
      return settings.odd
    },
    control({restore: fromStart, ...changes}) {
      if (fromStart) restore()
      settings = {...settings, ...changes}
    },
  }
}
