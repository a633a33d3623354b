import type {Phone} from '../host/createPhone'
import {readJson} from '../host/readCall'

const CLOUD = /\/pcs\/(?:v\d+\/)?([^?]+)/
/** Browsers refuse to call this port, as a phone without network refuses any. */
const NOWHERE = 'http://localhost:1/'

interface Watched extends XMLHttpRequest {
  cloudMethod?: string
  settle?: (later: {status: number; answer: unknown}) => void
}

/** Writes each request to the cloud into the phone's log, and cuts them off while the phone has no network. */
export function watchRequests(phone: Phone, module: string) {
  const {open, send, abort} = XMLHttpRequest.prototype
  const underway = new Set<Watched>()

  function settle(request: Watched) {
    underway.delete(request)
    const isText = request.responseType === '' || request.responseType === 'text'
    request.settle?.({status: request.status, answer: readJson(isText ? request.responseText : '')})
  }

  XMLHttpRequest.prototype.open = function (this: Watched, verb: string, address: string | URL, ...rest: unknown[]) {
    const isOffline = phone.state.settings.network === 'none'
    this.cloudMethod = verb === 'HEAD' ? undefined : CLOUD.exec(String(address))?.[1]
    // Heard before the plug-in's own listeners, which may lead someone to look at the log at once.
    this.addEventListener('readystatechange', () => {
      if (this.readyState === XMLHttpRequest.DONE) settle(this)
    })
    return open.call(this, verb, isOffline ? NOWHERE : String(address), ...(rest as [boolean]))
  }

  XMLHttpRequest.prototype.send = function (this: Watched, body) {
    // What still runs of a closed frame asks nobody.
    if (this.cloudMethod && !window.closed) {
      const {data} = (readJson(String(body ?? '')) ?? {}) as {data?: unknown}
      this.settle = phone.note({kind: 'request', module, method: this.cloudMethod, data})
      underway.add(this)
    }
    return send.call(this, body)
  }

  XMLHttpRequest.prototype.abort = function (this: Watched) {
    // Whoever has heard the last piece may close the request before it ends, and then no event tells of its end.
    if (this.readyState === XMLHttpRequest.DONE) settle(this)
    abort.call(this)
  }

  // Once the last page of this frame has closed, no event tells that nobody waits for an answer any more.
  addEventListener('pagehide', () => underway.forEach(settle))
}
