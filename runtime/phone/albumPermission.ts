import {isAndroid} from './isAndroid'
import {androidVersion} from './phone'

/** What the host asks the user for before a file is saved. From version 33 on, Android grants the older name no more. */
export function albumPermission(): string {
  if (!isAndroid()) return 'Album'
  return `android.permission.${androidVersion() >= 33 ? 'READ_MEDIA_IMAGES' : 'WRITE_EXTERNAL_STORAGE'}`
}
