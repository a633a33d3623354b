import type {Phone} from '../host/createPhone'
import {readJson} from '../host/readCall'

const CLOUD = /\/pcs\/(?:v\d+\/)?([^?]+)/
/** URL with a port that browsers block, so that requests fail as on an offline phone. */
const NOWHERE = 'http://localhost:1/'

interface Watched extends XMLHttpRequest {
  cloudMethod?: string
  settle?: (later: {status: number; answer: unknown}) => void
}

/** Logs each request to the server, and makes requests fail while the phone is offline. */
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
    // Added before the plug-in's own listeners, because a test may read the log as soon as those have run.
    this.addEventListener('readystatechange', () => {
      if (this.readyState === XMLHttpRequest.DONE) settle(this)
    })
    return open.call(this, verb, isOffline ? NOWHERE : String(address), ...(rest as [boolean]))
  }

  XMLHttpRequest.prototype.send = function (this: Watched, body) {
    // Code that still runs in a closed frame can't send requests, so don't log them.
    if (this.cloudMethod && !window.closed) {
      const {data} = (readJson(String(body ?? '')) ?? {}) as {data?: unknown}
      this.settle = phone.note({kind: 'request', module, method: this.cloudMethod, data})
      underway.add(this)
    }
    return send.call(this, body)
  }

  XMLHttpRequest.prototype.abort = function (this: Watched) {
    // A listener may abort the request on the last chunk, before `readystatechange` reports the end, so log it here.
    if (this.readyState === XMLHttpRequest.DONE) settle(this)
    abort.call(this)
  }

  // When the last page of this frame closes, no event reports the end of its pending requests, so log it here.
  addEventListener('pagehide', () => underway.forEach(settle))
}
