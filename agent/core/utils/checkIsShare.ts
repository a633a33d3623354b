import {readApp} from '../appModel'

/** Whether the agent was opened for a device that someone shared with the user. */
export const checkIsShare = (): boolean => readApp().extendParam.shareStatus === 'share'
