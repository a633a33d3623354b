import {defineGlyph, type GlyphColor, type GlyphProps, getPartColor} from '@app/ui/glyph'
import {disc, ring, tick} from '@app/ui/shapes'
import {getStoreColors} from '../../core/settings/colors'

export interface CheckboxGlyphProps extends GlyphProps {
  /** Color of the circle in a disabled checkbox. */
  colorBg?: GlyphColor | undefined
}

const DisabledGlyph = defineGlyph({
  size: 30,
  parts: [
    {d: ring(486, 78), color: '#C2C2C2'},
    {d: disc(484), color: '#F18D00'},
    {d: tick, color: '#FFFFFF', stroke: 80},
  ],
})

/** Disabled checkbox. `color` may list a color for each part: ring, circle and tick. `colorBg` colors the circle. */
function DisabledIcon({color, colorBg, ...rest}: CheckboxGlyphProps) {
  // With an empty string, the part keeps its own color.
  const ringColor = getPartColor(color, 0, '')
  const discColor = getPartColor(colorBg, 1, '')
  const tickColor = getPartColor(color, 2, '')
  return <DisabledGlyph {...rest} color={[ringColor, discColor, tickColor]} />
}

export const checkboxGlyphs = {
  icon_checkbox_disabled: DisabledIcon,
  icon_checkbox_selected: defineGlyph({
    size: 18,
    parts: [
      {d: disc(512), color: () => getStoreColors().c10},
      {d: tick, color: () => getStoreColors().c43, stroke: 80},
    ],
  }),
  icon_checkbox_unselected: defineGlyph({size: 18, parts: [{d: ring(512, 61), color: () => getStoreColors().c52}]}),
}
