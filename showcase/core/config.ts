import {edition, isMainland, oemSwitch} from '@app/runtime/edition/edition'

/** Names and switches of this plug-in. Flags are texts. */
export const showcaseBundleConfig = {
  moduleKey: 'RivuzizIrezez',
  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return oemSwitch('false')
  },
  /** Folders of the remote pictures. */
  imgKey: edition.config.showcaseImageFolder,
  resourcePath: 'app',
  appLogo: '',
} as const
