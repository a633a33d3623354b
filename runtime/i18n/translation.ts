import {createInstance} from 'i18next'

/** The texts of the plug-in in this script context. */
export const translation = createInstance()
