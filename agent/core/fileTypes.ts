import {findImage, getRemoteSourceUri} from './getRemoteSourceUri'

const office = 'application/vnd.openxmlformats-officedocument'

/** File extensions by MIME type. The first extension determines the icon. */
const extensionsByType: Record<string, readonly string[]> = {
  'application/pdf': ['pdf'],
  'application/msword': ['doc'],
  [`${office}.wordprocessingml.document`]: ['docx'],
  'application/vnd.ms-excel': ['xls'],
  [`${office}.spreadsheetml.sheet`]: ['xlsx'],
  'application/vnd.ms-powerpoint': ['ppt'],
  [`${office}.presentationml.presentation`]: ['pptx'],
  'text/plain': ['txt'],
  'application/zip': ['zip'],
  'application/x-rar-compressed': ['rar'],
  'image/jpeg': ['jpg', 'jpeg'],
  'image/png': ['png'],
  'image/gif': ['gif'],
  'audio/mpeg': ['mp3'],
  'video/mp4': ['mp4'],
  'video/x-msvideo': ['avi'],
  'audio/wav': ['wav'],
}

/** MIME types by lowercase file extension. */
export const mimeMap: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(extensionsByType).flatMap(([type, extensions]) => extensions.map(extension => [extension, type])),
)

/** Returns the MIME type for a lowercase extension. A MIME type is returned unchanged. */
export function toMimeType(type: string): string {
  if (type.includes('/')) return type
  const mimeType = Object.hasOwn(mimeMap, type) ? mimeMap[type] : undefined
  return mimeType ?? '*/*'
}

/** Returns the icon for a MIME type or a lowercase extension. */
export function typeImageMap(type: string): {uri: string} {
  const extension = Object.hasOwn(extensionsByType, type) ? extensionsByType[type]?.[0] : type
  return findImage(`icon_file_${extension}`) ?? getRemoteSourceUri('icon_file_unknow')
}
