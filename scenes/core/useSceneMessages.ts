import {type HostEventName, parseHostObject, parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useRoot} from '@app/runtime/plugin/useRoot'
import type {DeviceNotice, HostNotice, SceneMessage} from './messages'

/** Handlers by the names of the messages and notices that they receive. */
export type SceneMessageHandlers = {
  [Message in SceneMessage | DeviceNotice as Message['messageType']]?: (message: Message) => void
} & {
  [Notice in HostNotice as Notice['type']]?: (notice: Notice) => void
}

interface Options {
  /** Whether to also accept messages that the host has wrapped in `param`. By default, these match no handler. */
  acceptsWrapped?: boolean
  event?: HostEventName & ('smartScene' | 'IOT_NOTICE')
}

/** Calls the matching handler for each message that arrives while the screen is mounted. */
export function useSceneMessages(
  handlers: SceneMessageHandlers,
  {acceptsWrapped = false, event = 'smartScene'}: Options = {},
): void {
  const {stack} = useRoot()
  const handlersByName = handlers as Partial<Record<string, (message: unknown) => void>>
  useHostEvent(event, payload => {
    const message = acceptsWrapped ? parseHostPayload(payload) : parseHostObject(payload)
    // Messages have their name in `messageType`, notices in `type`.
    const {messageType, type, stackKey} = message
    const isForOtherStack = stackKey && stackKey !== stack?.current?.getRootState()?.key
    if (isForOtherStack) return
    handlersByName[String(messageType)]?.(message)
    // If both fields have the same name, call its handler only once.
    if (type !== messageType) handlersByName[String(type)]?.(message)
  })
}
