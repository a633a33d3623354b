import {setTimeout as pause} from 'node:timers/promises'
import {ApiError} from './ApiError'
import {createAgentApi} from './agent/createAgentApi'
import {DelayedResponse} from './DelayedResponse'
import {createHousehold} from './household/createHousehold'
import {createOffersApi} from './offers/createOffersApi'
import {createLedger} from './payment/createLedger'
import {createPaymentApi} from './payment/createPaymentApi'
import {createPlanStoreApi} from './planstore/createPlanStoreApi'
import {createScenesApi} from './scenes/createScenesApi'
import {createServicesApi} from './services/createServicesApi'
import {createShowcaseApi} from './showcase/createShowcaseApi'
import type {CloudSettings, CorruptionMode, Envelope, Fields, Methods, ResponseOverrides, StreamMethods} from './types'

/** A response to send. `body` is the envelope, or a string that is sent as is. Status 0 drops the connection. */
export type CloudResponse = {status: number; body: Envelope | string | Fields; delayMs: number}

export type UserCloud = {
  now(): number
  reply(method: string, data: Fields, client?: Fields): CloudResponse
  stream(method: string): StreamMethods[string] | undefined
  control(settings: CloudSettings): void
  /** How responses to plug-ins are corrupted. The host app itself still gets correct data. */
  readonly odd: CorruptionMode | undefined
}

export const formatIsoDate = (time: number) => new Date(time).toISOString().replace(/\.\d+Z$/, 'Z')

const isFullResponse = (entry: unknown): entry is {envelope: Fields | string; status?: number; delayMs?: number} =>
  typeof entry === 'object' && entry !== null && Object.hasOwn(entry, 'envelope')

/** Merges the methods of all parts. Throws if two parts have the same method. */
function mergeMethods<T>(parts: Record<string, T>[]): Record<string, T> {
  const names = parts.flatMap(Object.keys)
  const duplicates = names.filter((name, at) => names.indexOf(name) !== at)
  if (duplicates.length) throw new Error(`Duplicate server methods: ${duplicates.join(', ')}`)
  return Object.assign({}, ...parts)
}

/** Creates one user's simulated server, with its own data and settings. */
export function createUserCloud(user: string, defaultOverrides: ResponseOverrides): UserCloud {
  let settings: CloudSettings
  let methods: Methods
  let streams: StreamMethods
  let answered = 0

  function restore() {
    const household = createHousehold(user)
    const ledger = createLedger()
    const planStore = createPlanStoreApi({...household, ledger})
    const parts = [
      createScenesApi(household),
      createAgentApi(household),
      createShowcaseApi(),
      createPaymentApi(user, ledger),
      createServicesApi(),
      createOffersApi(planStore.methods),
      planStore,
    ]
    settings = {}
    methods = mergeMethods(parts.map(part => part.methods))
    streams = mergeMethods(parts.map(({streams = {}}) => streams))
  }
  restore()

  const now = () => Date.now() + (settings.clockSkewMs ?? 0)
  const envelope = (code: number, desc: string, data: unknown = null): Envelope => ({
    code,
    desc,
    data,
    date: formatIsoDate(now()),
  })

  const getNextFault = (method: string) => {
    const {next} = settings
    return next && (!next.method || next.method === method) ? next : undefined
  }

  function findOverride(method: string): {entry: unknown} | undefined {
    const answers = {...defaultOverrides, ...settings.answers}
    const key = [method, '*'].find(name => Object.hasOwn(answers, name))
    return key === undefined ? undefined : {entry: answers[key]}
  }

  function callMethod(method: string, data: Fields, client: Fields): Envelope {
    const act = Object.hasOwn(methods, method) ? methods[method] : undefined
    if (!act) return envelope(10001, `no fixture for ${method}`)
    try {
      return envelope(10000, 'Success', act(data, client))
    } catch (refusal) {
      if (refusal instanceof ApiError) return envelope(refusal.code, refusal.message, refusal.data)
      throw refusal
    }
  }

  return {
    now,
    reply(method, data, client = {}) {
      // Skip the faults for the simulated phone's own methods, because faults are meant for the plug-ins.
      if (method.startsWith('workbench.')) return {status: 200, body: callMethod(method, data, client), delayMs: 0}
      const delayMs = settings.delayMs ?? 0
      const next = getNextFault(method)
      if (next) {
        settings.next = undefined
        if (next.isDone) callMethod(method, data, client)
        const code = next.code ?? (next.status || next.lost ? 10001 : 10000)
        return {
          status: next.lost ? 0 : (next.status ?? 200),
          body: envelope(code, next.desc ?? 'simulated error', next.data),
          delayMs,
        }
      }
      if (settings.signedOut) return {status: 200, body: envelope(12001, 'session expired'), delayMs}
      const override = findOverride(method)
      if (isFullResponse(override?.entry))
        return {
          status: override.entry.status ?? 200,
          body: override.entry.envelope,
          delayMs: delayMs + (override.entry.delayMs ?? 0),
        }
      const body = override ? envelope(10000, 'Success', override.entry) : callMethod(method, data, client)
      answered++
      if (settings.loseEvery && answered % settings.loseEvery === 0) return {status: 0, body, delayMs}
      if (!(body.data instanceof DelayedResponse)) return {status: 200, body, delayMs}
      return {status: 200, body: {...body, data: body.data.data}, delayMs: delayMs + body.data.ms}
    },
    stream(method) {
      const stream = streams[method]
      if (!stream || findOverride(method) || getNextFault(method) || settings.signedOut) return undefined
      return async function* (data, signal) {
        await pause(settings.delayMs ?? 0, undefined, {signal})
        yield* stream(data, signal)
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
