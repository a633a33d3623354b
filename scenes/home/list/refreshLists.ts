import {sendSceneMessage} from '../../core/messages'

/** Refreshes all open lists of scenes. */
export const refreshLists = () => sendSceneMessage({messageType: 'refreshList', quiet: true})
