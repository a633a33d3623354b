/** Styling from the server by resource key, such as an image URL or an object with a color. */
export type Resources = Readonly<Record<string, unknown>>

/** Returns the first resource whose key has the given prefix. The server's keys may have an ending, such as `_2025`. */
export function findResource(resources: Resources, prefix: string): unknown {
  const key = Object.keys(resources).find(key => key.startsWith(prefix))
  return key === undefined ? undefined : resources[key]
}

/** Returns the color of the first resource whose key has the given prefix, or the fallback if there is none. */
export function getResourceColor(resources: Resources, prefix: string, fallback: string): string {
  const resource = findResource(resources, prefix)
  if (typeof resource !== 'object' || resource === null || !('color' in resource)) return fallback
  const {color} = resource
  return typeof color === 'string' && color !== '' ? color : fallback
}
