/** Styling from the server by resource key, such as an image URL or an object with a color. */
export type Resources = Readonly<Record<string, unknown>>

/** Returns the first resource whose key has the given prefix. */
export const findResource = (resources: Resources, prefix: string): unknown =>
  Object.entries(resources).find(([key]) => key.startsWith(prefix))?.[1]

/** Returns the color of the first resource whose key has the given prefix, or the fallback if there is none. */
export function getResourceColor<T>(resources: Resources, prefix: string, fallback: T): string | T {
  const {color} = Object(findResource(resources, prefix)) as {color?: unknown}
  return typeof color === 'string' && color ? color : fallback
}
