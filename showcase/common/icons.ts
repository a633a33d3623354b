import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, disc, frame, line, ring} from '@app/ui/shapes'

const dark = '#2C2C2C'
const white = '#FFFFFF'
const strokes = (color: string, ...outlines: string[]): GlyphPart[] => outlines.map(d => ({d, color, stroke: 68}))
const icon = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})

const heart =
  'M512 862C300 700 128 560 128 384C128 262 220 176 330 176C404 176 470 214 512 280C554 214 620 176 694 176C804 176 896 262 896 384C896 560 724 700 512 862Z'
const triangle = 'M360 260L780 512L360 764Z'
const speaker = 'M160 400H300L500 240V784L300 624H160Z'
/** Circular arrow, as a retry symbol. */
const retryOutlines = ['M752 300A330 330 0 1 0 842 512', line([770, 130], [770, 318], [582, 318])] as const

export const ArrowUpIcon = icon(
  ...strokes(dark, line([512, 860], [512, 180]), line([262, 430], [512, 180], [762, 430])),
)
export const HeartOutlineIcon = icon(...strokes(dark, heart))
export const HeartFilledIcon = icon({d: heart, color: '#F18D00'})

/** Arrow beside the text on a product card. */
export const OpenIcon = icon(
  {d: ring(426, 60), color: '#666666'},
  ...strokes('#666666', line([320, 512], [704, 512]), line([560, 368], [704, 512], [560, 656])),
)

// The stroke rounds the triangle's corners.
export const PlayIcon = icon({d: triangle, color: dark}, ...strokes(dark, triangle))
export const PauseIcon = icon(
  {d: bar(300, 230, 130, 564, 36), color: dark},
  {d: bar(594, 230, 130, 564, 36), color: dark},
)
export const VolumeIcon = icon({d: speaker, color: dark}, ...strokes(dark, 'M640 372A200 200 0 0 1 640 652'))
export const MutedIcon = icon(
  {d: speaker, color: dark},
  ...strokes(dark, line([640, 400], [864, 624]), line([864, 400], [640, 624])),
)
export const FullScreenIcon = icon(
  ...strokes(dark, line([580, 200], [824, 200], [824, 444]), line([444, 824], [200, 824], [200, 580])),
)

export const LinkIcon = icon(
  ...strokes(
    dark,
    'M440 584A150 150 0 0 1 440 372L572 240A150 150 0 0 1 784 452L712 524',
    'M584 440A150 150 0 0 1 584 652L452 784A150 150 0 0 1 240 572L312 500',
  ),
)
export const DownloadIcon = icon(
  ...strokes(
    dark,
    line([512, 180], [512, 620]),
    line([340, 450], [512, 620], [684, 450]),
    line([190, 640], [190, 830], [834, 830], [834, 640]),
  ),
)

export const HomeIcon = icon(...strokes(dark, 'M180 480L512 190L844 480', 'M270 420V830H754V420'))
export const ShareIcon = icon(
  ...strokes(dark, 'M560 220L850 480L560 740V590C390 590 260 650 174 790C200 560 330 390 560 370Z'),
)
export const PlayErrorIcon = icon(...strokes(white, ...retryOutlines))

/** Empty shelf, shown when there are no products. */
export const EmptyShelfIcon = defineGlyph({
  size: 120,
  parts: [
    {d: disc(400), color: '#8F8F8F', opacity: 0.12, fixed: true},
    {d: frame(292, 300, 440, 400, 40, 30), color: '#8F8F8F'},
    ...[line([292, 500], [732, 500]), line([440, 400], [584, 400]), line([440, 600], [584, 600])].map(d => ({
      d,
      color: '#8F8F8F',
      stroke: 30,
    })),
  ],
})
