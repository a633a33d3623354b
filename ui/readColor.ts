import {processColor} from 'react-native'

/** Red, green, blue and alpha, each 0 to 255, of any colour text that a style takes. */
export function readColor(color: string): [number, number, number, number] | undefined {
  const packed = processColor(color)
  if (typeof packed !== 'number') return undefined
  return [(packed >>> 16) & 255, (packed >>> 8) & 255, packed & 255, packed >>> 24]
}
