/*
 * Defines the kit's own icons as vector glyphs, built from shape helpers and the local `stroke`.
 * Filled discs come before the lines that cross them, since later parts are painted on top.
 */
import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {disc, frame, line, ring} from '@app/ui/shapes'

const pale = '#C2C2C2'
/**
 * Makes a part that is drawn as a line; `width` uses the same units as the coordinates in `d`.
 */
const stroke = (d: string, color: string, width: number): GlyphPart => ({d, color, stroke: width})

/**
 * The points fit this glyph's `box` of 32: the tip is at (11, 16), halfway down, and both arms end
 * at x = 19.
 */
export const BackArrowIcon = defineGlyph({
  size: 18,
  box: 32,
  parts: [stroke(line([19, 8], [11, 16], [19, 24]), '#333333', 1.5)],
})

/** Icon of an empty drawer. */
export const EmptyIcon = defineGlyph({
  size: 168,
  parts: [
    {d: frame(232, 300, 560, 424, 48, 32), color: pale},
    stroke(line([232, 540], [400, 540], [440, 610], [584, 610], [624, 540], [792, 540]), pale, 32),
  ],
})

/** Icon of crossed-out Wi-Fi waves. */
export const NoNetworkIcon = defineGlyph({
  size: 168,
  parts: [
    {d: disc(36, 512, 690), color: pale},
    stroke('M400 570A158 158 0 0 1 624 570', pale, 32),
    stroke('M310 470A286 286 0 0 1 714 470', pale, 32),
    stroke(line([320, 750], [704, 300]), pale, 32),
  ],
})

/** Icon of a cross in a disc, for dark mode. */
export const ClearIcon = defineGlyph({
  size: 20,
  parts: [
    {d: disc(426), color: '#666666'},
    stroke(line([380, 380], [644, 644]), '#222222', 72),
    stroke(line([644, 380], [380, 644]), '#222222', 72),
  ],
})

/** Icon of a clock. */
export const CountdownIcon = defineGlyph({
  size: 18,
  parts: [{d: ring(400, 72), color: '#FFFFFF'}, stroke(line([512, 300], [512, 530], [650, 610]), '#FFFFFF', 72)],
})
