import {createInstance} from 'i18next'

/** Translations of the plug-in that runs in this JavaScript context. */
export const translation = createInstance()
