import {edition, getOemFlag, isMainland} from '@app/runtime/edition/edition'

/** OEM flag that the plug-in was built with, for editions that don't set one. */
const BUILT_AS_OEM = 'false'

/** Names and flags of this plug-in. Flags are strings. */
export const showcaseBundleConfig = {
  moduleKey: 'RivuzizIrezez',
  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return getOemFlag(BUILT_AS_OEM)
  },
  imgKey: edition.config.showcaseImageFolder,
  resourcePath: 'app',
  appLogo: '',
} as const
