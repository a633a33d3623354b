import type {AppState} from './appModel'

const AGENT_MODULE_KEY = 'ZUZedoz'

/** Whether the plug-in was opened by a link in the AI agent, on top of the chat. */
export const isOpenedByAgent = ({enterFrom}: AppState): boolean =>
  enterFrom === 'agent' || enterFrom === AGENT_MODULE_KEY
