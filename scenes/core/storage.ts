import {createStorage} from '@app/runtime/storage/createStorage'
import {sceneModuleConfig} from './config'

/** What the scenes keep on the phone; their other containers read it too. */
export const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
