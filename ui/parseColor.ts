import {processColor} from 'react-native'

/** Parses any color string that a style accepts into red, green, blue and alpha, each from 0 to 255. */
export function parseColor(color: string): [number, number, number, number] | undefined {
  const packed = processColor(color)
  if (typeof packed !== 'number') return undefined
  return [(packed >>> 16) & 255, (packed >>> 8) & 255, packed & 255, packed >>> 24]
}
