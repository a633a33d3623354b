import {corruptData} from '../cloud/corruptData'
import type {Phone} from './createPhone'
import {operations} from './operations/operations'
import {HostCallError} from './operations/types'
import {parseHostCall, parseNestedJson} from './parseHostCall'

interface HostResponse {
  success: boolean
  result?: unknown
  code?: number
  msg?: string
}

/** Carries out a plug-in's call and returns the reply as a JSON string, like a real host. Never rejects. */
export async function handleHostCall(phone: Phone, context: string, text: string): Promise<string> {
  const {path, params} = parseHostCall(text)
  const caller = phone.state.containers.findLast(container => container.context === context)
  const parsedParams = Object.fromEntries(Object.entries(params).map(([name, value]) => [name, parseNestedJson(value)]))
  const updateLogEntry = phone.addLogEntry({
    kind: 'call',
    module: caller?.module ?? '',
    text,
    path,
    params: parsedParams,
  })

  async function answer(): Promise<HostResponse> {
    const failureMode = phone.getFailureMode(path)
    if (failureMode === 'silent') return new Promise(() => {})
    if (failureMode === 'refused') return {success: false, msg: 'simulated host error'}
    if (failureMode?.delayMs) await new Promise(done => setTimeout(done, failureMode.delayMs))
    const reply = await runOperation()
    if (!failureMode?.corruption || !reply.success) return reply
    return {...reply, result: corruptData(reply.result, failureMode.corruption)}
  }

  async function runOperation(): Promise<HostResponse> {
    const refusal = phone.takeRefusal(path)
    if (refusal) return {success: false, ...refusal}
    const operation = Object.hasOwn(operations, path) ? operations[path] : undefined
    if (!operation) return {success: false, msg: `unknown operation ${path}`}
    try {
      return {success: true, result: await operation(params, {phone, caller})}
    } catch (failure) {
      if (failure instanceof HostCallError) return {success: false, msg: failure.message, code: failure.code}
      console.error(failure)
      return {success: false, msg: String(failure)}
    }
  }

  const reply = await answer()
  updateLogEntry({success: reply.success, result: reply.success ? reply.result : reply})
  return JSON.stringify(reply)
}
