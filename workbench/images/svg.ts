import {type Glyph, getGlyph} from './getGlyph'

/** Returns an SVG image that can be stretched to any size. */
export const svg = (width: number, height: number, ...elements: string[]): string =>
  [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"`,
    ` viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">`,
    ...elements,
    '</svg>',
  ].join('')

const directions = {down: 'x2="0" y2="1"', right: 'x2="1" y2="0"', diagonal: 'x2="1" y2="1"'}

interface GradientOptions {
  id?: string
  from: string
  to: string
  direction?: keyof typeof directions
}

/** Defines a gradient, which shapes refer to by its ID, as in `fill="url(#g)"`. */
export const linearGradient = ({id = 'g', from, to, direction = 'down'}: GradientOptions): string =>
  [
    `<linearGradient id="${id}" ${directions[direction]}>`,
    `<stop stop-color="${from}"/>`,
    `<stop offset="1" stop-color="${to}"/>`,
    '</linearGradient>',
  ].join('')

interface GlyphOptions {
  x: number
  y: number
  /** Width and height of the symbol. */
  size: number
  color: string
  strokeWidth?: number
}

/** Draws a symbol inside an image. */
export const drawGlyph = ({lines}: Glyph, {x, y, size, color, strokeWidth = 7}: GlyphOptions): string =>
  [
    `<g transform="translate(${x} ${y}) scale(${size / 100})" color="${color}" fill="none" stroke="currentColor"`,
    ` stroke-width="${strokeWidth}" stroke-linecap="round" stroke-linejoin="round">`,
    lines,
    '</g>',
  ].join('')

/** Draws the symbol that matches a name as an image of its own. */
export const drawIcon = (name: string, color: string): string =>
  [
    '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 100 100">',
    `<g color="${color}" fill="none" stroke="currentColor"`,
    ' stroke-width="7" stroke-linecap="round" stroke-linejoin="round">',
    getGlyph(name).lines,
    '</g></svg>',
  ].join('')
