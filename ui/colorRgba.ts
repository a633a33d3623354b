import {readColor} from './readColor'

/** A colour of three or six hexadecimal digits at another opacity. Any other text comes back in small letters. */
export function colorRgba(color: string, alpha: number | string): string {
  const text = color.toLowerCase()
  const channels = /^#([\da-f]{3}){1,2}$/.test(text) && readColor(text)
  return channels ? `rgba(${[...channels.slice(0, 3), alpha].join(',')})` : text
}
