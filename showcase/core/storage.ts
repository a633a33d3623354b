import {createStorage} from '@app/runtime/storage/createStorage'
import {showcaseBundleConfig} from './config'

/** What the showcase keeps on the phone, for all of its containers. */
export const storage = createStorage({namespace: showcaseBundleConfig.moduleKey})
