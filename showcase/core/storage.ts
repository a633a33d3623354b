import {createStorage} from '@app/runtime/storage/createStorage'
import {showcaseBundleConfig} from './config'

/** Persistent storage of the showcase, shared by all of its containers. */
export const storage = createStorage({namespace: showcaseBundleConfig.moduleKey})
