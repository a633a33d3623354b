import {type SceneMessageHandlers, useSceneMessages} from '../core/useSceneMessages'

/** Same as `useSceneMessages`, but also accepts messages that the host has wrapped in `param`. */
export const useHomeMessages = (handlers: SceneMessageHandlers): void =>
  useSceneMessages(handlers, {acceptsWrapped: true})
