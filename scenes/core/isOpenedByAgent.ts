import type {AppState} from './appModel'

/** Whether a link of the agent has opened the plug-in, over the chat. */
export const isOpenedByAgent = ({enterFrom}: AppState): boolean => enterFrom === 'agent' || enterFrom === 'ZUZedoz'
