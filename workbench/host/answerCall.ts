import {oddAnswer} from '../cloud/oddAnswer'
import type {Phone} from './createPhone'
import {operations} from './operations/operations'
import {Refused} from './operations/types'
import {readCall, readJson} from './readCall'

interface Reply {
  success: boolean
  result?: unknown
  code?: number
  msg?: string
}

/** Carries out a plug-in's call and returns the reply as a JSON string, like a real host. Never rejects. */
export async function answerCall(phone: Phone, context: string, text: string): Promise<string> {
  const {path, params} = readCall(text)
  const caller = phone.state.containers.findLast(container => container.context === context)
  const readable = Object.fromEntries(Object.entries(params).map(([name, value]) => [name, readJson(value)]))
  const settle = phone.note({kind: 'call', module: caller?.module ?? '', text, path, params: readable})

  async function answer(): Promise<Reply> {
    const way = phone.wayOf(path)
    if (way === 'silent') return new Promise(() => {})
    if (way === 'refused') return {success: false, msg: 'refused at the workbench'}
    if (way?.delayMs) await new Promise(done => setTimeout(done, way.delayMs))
    const reply = await carryOut()
    return way?.odd && reply.success ? {...reply, result: oddAnswer(reply.result, way.odd)} : reply
  }

  async function carryOut(): Promise<Reply> {
    const refusal = phone.takeRefusal(path)
    if (refusal) return {success: false, ...refusal}
    const operation = Object.hasOwn(operations, path) ? operations[path] : undefined
    if (!operation) return {success: false, msg: `unknown operation ${path}`}
    try {
      return {success: true, result: await operation(params, {phone, caller})}
    } catch (failure) {
      if (failure instanceof Refused) return {success: false, msg: failure.message, code: failure.code}
      console.error(failure)
      return {success: false, msg: String(failure)}
    }
  }

  const reply = await answer()
  settle({success: reply.success, result: reply.success ? reply.result : reply})
  return JSON.stringify(reply)
}
