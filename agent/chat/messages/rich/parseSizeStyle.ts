/** Parses width and height in points from an element's `style` attribute, ignoring everything else. */
export function parseSizeStyle(style = ''): {width?: number; height?: number} {
  const size: {width?: number; height?: number} = {}
  for (const declaration of style.split(';')) {
    const colonIndex = declaration.indexOf(':')
    const property = declaration.slice(0, colonIndex).trim()
    const value = declaration.slice(colonIndex + 1).trim()
    const isLength = /^\d+(\.\d+)?\s*(px)?$/.test(value)
    if (isLength && (property === 'width' || property === 'height')) size[property] = Number.parseFloat(value)
  }
  return size
}
