import {createIcon, defineGlyph, type GlyphColor, type GlyphPart, type GlyphProps, type IconProps} from '@app/ui/glyph'
import {disc, line, ring, tick} from '@app/ui/shapes'
import {toHex} from '@app/ui/toHex'
import {withAlpha} from '@app/ui/withAlpha'
import {BackArrowIcon} from './icons'

interface FillColorProps extends GlyphProps {
  fillColor?: string | undefined
  fillColor1?: string | undefined
  fillColor2?: string | undefined
  fillColor3?: string | undefined
}

/** Applies opacity to a single color, for icons in which only one part is translucent. */
const withOpacity = (color: string, opacity: GlyphProps['opacity'] = 1) =>
  withAlpha(color, toHex(Math.round(Number(opacity) * 255)))

/** Returns a color of a list, or the color itself if it is only one. */
const getColorAt = (color: GlyphColor | undefined, index: number) =>
  typeof color === 'string' ? color : color?.[index]

const Circle = defineGlyph({
  size: 18,
  box: 25,
  parts: [
    {d: disc(10.5, 12.5, 12.5), color: 'none'},
    {d: disc(10.5, 12.5, 12.5), color: '#666666', stroke: 1.5},
  ],
})

function CircleIcon({color, fillColor, ...rest}: FillColorProps) {
  const outlineColor = getColorAt(color, 0)
  return <Circle {...rest} color={[fillColor, outlineColor]} />
}

const TintedCheck = defineGlyph({
  size: 18,
  box: 20,
  parts: [
    {d: disc(9, 10, 10), color: '#222222'},
    {d: disc(9, 10, 10), color: '#F18D00', opacity: 0.3},
    {d: line([6, 10.2], [9, 13], [14.2, 7.4]), color: '#ffffff', stroke: 2},
  ],
})

/** Check mark on a tinted disc. `opacity` only applies to the check mark. */
function TintedCheckIcon({
  fillColor1: tintColor,
  fillColor2: discColor,
  fillColor3: tickColor = '#ffffff',
  opacity,
  ...rest
}: FillColorProps) {
  return <TintedCheck {...rest} color={[discColor, tintColor, withOpacity(tickColor, opacity)]} />
}

const Check = defineGlyph({
  size: 30,
  parts: [
    {d: disc(426), color: '#F18D00'},
    {d: tick, color: '#FFFFFF', stroke: 72},
  ],
})

/**
 * Check mark on a disc. `opacity` only applies to the disc. In a list of colors, the first isn't used, the second is
 * for the disc and the third for the check mark. A single color is for both, so an opaque disc hides the check mark.
 */
function CheckIcon({color, opacity, ...rest}: FillColorProps) {
  const discColor = getColorAt(color, 1) || '#F18D00'
  const tickColor = getColorAt(color, 2)
  return <Check {...rest} color={[withOpacity(discColor, opacity), tickColor]} />
}

const gray = '#C2C2C2'
const wave = (d: string): GlyphPart => ({d, color: '#2C2C2C', stroke: 72})

const icons = {
  Icon_back_arrow: BackArrowIcon,
  orvel_common_select: CircleIcon,
  orvel_common_select_default: TintedCheckIcon,
  orvel_common_btn_checkbox_n: defineGlyph({size: 30, parts: [{d: ring(426, 56), color: gray}]}),
  orvel_common_btn_checkbox_l: CheckIcon,
  orvel_dsetting_icon_ds_wifi: defineGlyph({
    size: 30,
    parts: [
      wave('M340 560A244 244 0 0 1 684 560'),
      wave('M200 420A442 442 0 0 1 824 420'),
      {d: disc(44, 512, 720), color: '#2C2C2C'},
      {d: ring(96, 28, 512, 720), color: '#2C2C2C'},
    ],
  }),
  orvel_common_pic_nousers: defineGlyph({
    size: 150,
    parts: [
      {d: ring(130, 36, 512, 380), color: gray},
      {d: 'M262 760A250 210 0 0 1 762 760Z', color: gray, stroke: 36},
    ],
  }),
}

export type IconName = keyof typeof icons

const IconByName = createIcon(icons)

/** Icon by name. Renders nothing for an unknown name. */
export const Icon = (props: IconProps<IconName> & FillColorProps) => <IconByName {...props} />
