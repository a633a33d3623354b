import {edition, getOemFlag, isMainland} from '@app/runtime/edition/edition'

/** Names and flags of this plug-in. Flags are strings. */
export const showcaseBundleConfig = {
  moduleKey: 'RivuzizIrezez',
  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return getOemFlag('false')
  },
  imgKey: edition.config.showcaseImageFolder,
  resourcePath: 'app',
  appLogo: '',
} as const
