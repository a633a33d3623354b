import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'

/** Returns the source of a remote image, or undefined if there is none with this name. */
export function findImage(name: string): {uri: string} | undefined {
  const images: Readonly<Record<string, {uri: string}>> = getRemoteSourceUri()
  return Object.hasOwn(images, name) ? images[name] : undefined
}
