import {createStorage} from '@app/runtime/storage/createStorage'

/** Storage on the phone, shared by all plug-ins. Keys are used without a prefix. */
export const storage = createStorage('plain')
