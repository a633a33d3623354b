import {createStorage} from '@app/runtime/storage/createStorage'

/** Storage for the few values that the agent keeps on the phone. Keys are used without a prefix. */
export const storage = createStorage('plain')
