import {edition} from '@app/runtime/edition/edition'
import {createIcon, defineGlyph, type GlyphPart, type GlyphProps, type IconProps} from '@app/ui/glyph'
import {bar, chevronDown, chevronUp, disc, frame, line, ring} from '@app/ui/shapes'

// All coordinates are in a box of 1024 by 1024. `ui/shapes.ts` explains the arguments of the shapes.

const dark = '#2C2C2C'
const gray = '#8F8F8F'
const strokes = (color: string, width: number, ...outlines: string[]): GlyphPart[] =>
  outlines.map(d => ({d, color, stroke: width}))

const sharedHome = defineGlyph({
  size: 20,
  parts: [
    {d: frame(90, 90, 844, 844, 200, 72), color: gray},
    {d: disc(72, 350, 512), color: gray},
    {d: disc(72, 670, 340), color: gray},
    {d: disc(72, 670, 684), color: gray},
    ...strokes(gray, 56, line([350, 512], [670, 340]), line([350, 512], [670, 684])),
  ],
})

const triangle = 'M430 330L700 512L430 694Z'
const {themeColor} = edition.config
const createRunIcon = (backgroundOpacity: number) =>
  defineGlyph({
    size: 35,
    parts: [
      {d: disc(512), color: themeColor, opacity: backgroundOpacity, fixed: true},
      {d: triangle, color: themeColor},
      {d: triangle, color: themeColor, stroke: 60},
    ],
  })
const LightRunIcon = createRunIcon(0.1)
const DarkRunIcon = createRunIcon(0.2)

interface RunIconProps extends GlyphProps {
  /** Only `smart_icon_click` has a version for dark mode. */
  darkMode?: boolean | undefined
}

const RunIcon = ({darkMode, ...props}: RunIconProps) =>
  darkMode ? <DarkRunIcon {...props} /> : <LightRunIcon {...props} />

const icons = {
  home_icon_sharedhome: sharedHome,
  common_homeicon_flod: defineGlyph({size: 20, parts: strokes(gray, 80, chevronDown)}),
  common_homeicon_unflod: defineGlyph({size: 20, parts: strokes(gray, 80, chevronUp)}),
  family_manage_home_setting: defineGlyph({
    size: 20,
    parts: [
      ...strokes(dark, 72, line([110, 320], [530, 320]), line([810, 320], [914, 320])),
      {d: ring(140, 72, 670, 320), color: dark},
      ...strokes(dark, 72, line([110, 704], [214, 704]), line([494, 704], [914, 704])),
      {d: ring(140, 72, 354, 704), color: dark},
    ],
  }),
  common_nav_log: defineGlyph({
    size: 32,
    parts: [
      ...strokes(dark, 56, 'M780 470V270A70 70 0 0 0 710 200H310A70 70 0 0 0 240 270V754A70 70 0 0 0 310 824H500'),
      {d: disc(32, 360, 370), color: dark},
      {d: disc(32, 360, 512), color: dark},
      {d: disc(32, 360, 654), color: dark},
      ...strokes(dark, 56, line([460, 370], [660, 370]), line([460, 512], [600, 512])),
      ...strokes(dark, 56, line([580, 720], [670, 810], [830, 630])),
    ],
  }),
  common_nav_add: defineGlyph({
    size: 32,
    // A plus sign of three bars that don't overlap, because the overlap would be darker.
    parts: [
      {d: bar(480, 220, 64, 584), color: dark, opacity: 0.9},
      {d: bar(220, 480, 260, 64), color: dark, opacity: 0.9},
      {d: bar(544, 480, 260, 64), color: dark, opacity: 0.9},
    ],
  }),
  common_icon_next_arrow: defineGlyph({
    size: 20,
    parts: [{d: 'M420 250L480 190L802 512L480 834L420 774L682 512Z', color: '#C2C2C2'}],
  }),
  smart_icon_click: RunIcon,
  common_pic_404: defineGlyph({
    size: 150,
    parts: [
      {d: frame(190, 250, 644, 460, 60, 36), color: '#E4E4E4'},
      {d: bar(412, 746, 200, 36), color: '#E4E4E4'},
      {d: bar(494, 700, 36, 60, 0), color: '#E4E4E4'},
      ...strokes('#E4E4E4', 36, 'M392 440A170 170 0 0 1 632 440', 'M446 504A94 94 0 0 1 578 504'),
      {d: disc(30, 512, 574), color: '#E4E4E4'},
      ...strokes('#E4E4E4', 36, line([380, 610], [644, 350])),
    ],
  }),
}

export type IconName = keyof typeof icons

const IconByName = createIcon(icons)

/** Icon by name. Renders nothing for an unknown name. */
export const Icon = (props: IconProps<IconName> & RunIconProps) => <IconByName {...props} />
