import {createStorage} from '@app/runtime/storage/createStorage'
import {sceneModuleConfig} from './config'

/** Storage of the scenes plug-in on the phone, shared by all its containers. */
export const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
