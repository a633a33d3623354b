import {type HostEventName, readPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import type {DeviceNotice, HostNotice, SceneMessage} from './messages'

type Handlers = {[M in SceneMessage | DeviceNotice as M['messageType']]?: (message: M) => void} & {
  [N in HostNotice as N['type']]?: (notice: N) => void
}

interface Options {
  /** Also takes messages that come wrapped in `param`, as the home screen and the lists do. */
  wrapped?: boolean
  event?: HostEventName & ('smartScene' | 'IOT_NOTICE')
}

/** Hears the messages that it has a handler for, as long as the screen is mounted. */
export function useSceneMessages(handlers: Handlers, {wrapped = false, event = 'smartScene'}: Options = {}): void {
  useHostEvent(event, payload => {
    // Reading opens one wrapping: without a wrapped form, ours.
    const message = readPayload(wrapped ? payload : {param: payload})
    for (const name of new Set([message.messageType, message.type])) {
      const handle = handlers[name as keyof Handlers] as ((message: unknown) => void) | undefined
      handle?.(message)
    }
  })
}
