/** Parses width and height in points from an element's `style` attribute, ignoring everything else. */
export function parseSizeStyle(style = ''): {width?: number; height?: number} {
  const size = /(?:^|;)\s*(width|height)\s*:\s*(\d+(?:\.\d+)?)\s*(?:px)?\s*(?=;|$)/g
  return Object.fromEntries([...style.matchAll(size)].map(([, name, value]) => [name, Number(value)]))
}
