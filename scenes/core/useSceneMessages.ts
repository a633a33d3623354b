import {type HostEventName, parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import type {DeviceNotice, HostNotice, SceneMessage} from './messages'

type Handlers = {[M in SceneMessage | DeviceNotice as M['messageType']]?: (message: M) => void} & {
  [N in HostNotice as N['type']]?: (notice: N) => void
}

interface Options {
  /** Whether to also accept messages wrapped in `param`, as the home screen and the scene lists do. */
  acceptsWrapped?: boolean
  event?: HostEventName & ('smartScene' | 'IOT_NOTICE')
}

/** Calls the matching handler for each message that arrives while the screen is mounted. */
export function useSceneMessages(
  handlers: Handlers,
  {acceptsWrapped = false, event = 'smartScene'}: Options = {},
): void {
  useHostEvent(event, payload => {
    // `parseHostPayload` removes one `param` wrapper. If wrapped messages aren't accepted, add another one, so that
    // they stay wrapped and match no handler.
    const message = parseHostPayload(acceptsWrapped ? payload : {param: payload})
    for (const name of new Set([message.messageType, message.type])) {
      const handle = handlers[name as keyof Handlers] as ((message: unknown) => void) | undefined
      handle?.(message)
    }
  })
}
