import {createStorage} from '@app/runtime/storage/createStorage'

/** The few values that the agent keeps on the phone, under keys exactly as written. */
export const storage = createStorage('plain')
