import {isAndroid} from './isAndroid'
import {getAndroidApiLevel} from './phone'

/**
 * Returns the permission that the host requests to access the photo library. Since API level 33, Android no longer
 * grants the older one.
 */
export function getAlbumPermission(): string {
  if (!isAndroid()) return 'Album'
  return `android.permission.${getAndroidApiLevel() >= 33 ? 'READ_MEDIA_IMAGES' : 'WRITE_EXTERNAL_STORAGE'}`
}
