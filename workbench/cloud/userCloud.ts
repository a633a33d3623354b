import {setTimeout as pause} from 'node:timers/promises'
import {createAgentPart} from './agent/createAgentPart'
import {Refusal} from './Refusal'
import {createScenesPart} from './scenes/createScenesPart'
import type {Answers, CloudSettings, Envelope, Fields, Methods, Streams} from './types'

/** What goes out: `body` is the envelope, or a text that is sent as it stands. Status 0: the connection is cut. */
export type Reply = {status: number; body: Envelope | string | Fields; delayMs: number}

export type UserCloud = {
  now(): number
  reply(method: string, data: Fields): Reply
  stream(method: string): Streams[string] | undefined
  control(settings: CloudSettings): void
}

export const dateText = (time: number) => new Date(time).toISOString().replace(/\.\d+Z$/, 'Z')

const isWhole = (entry: unknown): entry is {envelope: Fields | string; status?: number; delayMs?: number} =>
  typeof entry === 'object' && entry !== null && Object.hasOwn(entry, 'envelope')

/** The cloud as one user meets it: a state of its own, and the developer's switches for it. */
export function createUserCloud(everyone: Answers): UserCloud {
  let settings: CloudSettings
  let methods: Methods
  let streams: Streams

  function restore() {
    const parts = [createScenesPart(), createAgentPart()]
    settings = {}
    methods = Object.assign({}, ...parts.map(part => part.methods))
    streams = Object.assign({}, ...parts.map(part => part.streams))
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

  function carryOut(method: string, data: Fields): Envelope {
    const act = Object.hasOwn(methods, method) ? methods[method] : undefined
    if (!act) return envelope(10001, `no fixture for ${method}`)
    try {
      return envelope(10000, 'Success', act(data))
    } catch (refusal) {
      if (refusal instanceof Refusal) return envelope(refusal.code, refusal.message)
      throw refusal
    }
  }

  return {
    now,
    reply(method, data) {
      const delayMs = settings.delayMs ?? 0
      const next = nextFor(method)
      if (next) {
        settings.next = undefined
        const code = next.code ?? (next.status || next.lost ? 10001 : 10000)
        return {status: next.lost ? 0 : (next.status ?? 200), body: envelope(code, next.desc ?? 'as asked'), delayMs}
      }
      if (settings.signedOut) return {status: 200, body: envelope(12001, 'the session has ended'), delayMs}
      const over = laidOver(method)
      if (isWhole(over?.entry))
        return {
          status: over.entry.status ?? 200,
          body: over.entry.envelope,
          delayMs: delayMs + (over.entry.delayMs ?? 0),
        }
      return {status: 200, body: over ? envelope(10000, 'Success', over.entry) : carryOut(method, data), delayMs}
    },
    stream(method) {
      const stream = streams[method]
      if (!stream || laidOver(method) || nextFor(method) || settings.signedOut) return undefined
      return async function* (data, gone) {
        await pause(settings.delayMs ?? 0, undefined, {signal: gone})
        yield* stream(data, gone)
      }
    },
    control({restore: fromStart, ...changes}) {
      if (fromStart) restore()
      settings = {...settings, ...changes}
    },
  }
}
