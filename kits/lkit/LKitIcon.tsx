import {createIcon, defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {chevronLeft, chevronRight, cross, disc, minus, plus, ring} from '@app/ui/shapes'

// Coordinates are in a box of 1024 by 1024 unless `box` is set. `ui/shapes.ts` explains the arguments of the shapes.

const dark = '#333333'
const soft = '#919191'
const pale = '#C2C2C2'
const lines = (color: string, ...outlines: string[]): GlyphPart[] => outlines.map(d => ({d, color, stroke: 72}))

const eyelids = 'M130 512C260 330 380 250 512 250S764 330 894 512C764 694 644 774 512 774S260 694 130 512Z'
const closedLid = 'M150 430C260 580 380 640 512 640S764 580 874 430'
const lashes = 'M512 640V780M290 580L210 710M734 580L814 710'
// Outlines of a check mark and a cross. Appended to the path of a disc, they become a hole in the disc.
const tickOutline = 'M270 550L451 730L760 409L700 351L449 610L330 490Z'
const crossOutline = 'M395 338L512 455L629 338L686 395L569 512L686 629L629 686L512 569L395 686L338 629L455 512L338 395Z'

export const CloseIcon = defineGlyph({size: 30, parts: lines(dark, ...cross)})
export const CheckedIcon = defineGlyph({size: 30, parts: [{d: disc(426) + tickOutline, color: dark}]})
export const UncheckedIcon = defineGlyph({
  size: 30,
  parts: [
    {d: disc(400), color: '#FFFFFF'},
    {d: ring(426, 56), color: '#D9D9D9'},
  ],
})
export const UnselectedIcon = defineGlyph({size: 30, parts: [{d: ring(426, 56), color: pale}]})

export const lKitIcons = {
  common_nav_back: defineGlyph({size: 18, parts: lines(dark, 'M624 256L368 512', 'M368 512L624 768')}),
  levro_common_btn_invisible_h: defineGlyph({size: 18, parts: lines(soft, closedLid, lashes)}),
  iot_btn_delete: defineGlyph({
    size: 18,
    parts: [{d: ring(426, 64), color: dark}, ...lines(dark, 'M380 380L644 644M644 380L380 644')],
  }),
  levro_common_btn_visible_h: defineGlyph({
    size: 18,
    parts: [...lines(soft, eyelids), {d: ring(140, 72), color: soft}],
  }),
  OrderList_Arrow: defineGlyph({size: 18, parts: [{d: chevronRight, color: '#666666', stroke: 72, index: 1}]}),
  NavBar_Back: defineGlyph({size: 18, parts: lines(dark, chevronLeft)}),
  stepper_minus: defineGlyph({size: 18, parts: lines(dark, minus)}),
  stepper_plus: defineGlyph({size: 18, parts: lines(dark, plus)}),
  checkbox_checked: defineGlyph({
    size: 18,
    parts: [
      {d: disc(460), color: '#F18D00'},
      {d: tickOutline, color: '#FFFFFF'},
    ],
  }),
  'common_btn_checkbox_c-011': CheckedIcon,
  checkbox_small_n: UncheckedIcon,
  levro_common_nav_cancel: defineGlyph({size: 30, parts: lines('#2C2C2C', ...cross)}),
  common_popover_cancel: CloseIcon,
  icon_input_delete: defineGlyph({size: 18, parts: [{d: disc(426) + crossOutline, color: pale, index: 1}]}),
  icon_open_small: defineGlyph({
    size: 18,
    box: 20,
    parts: [
      'M3 8.5C5.2 11.4 7.5 12.6 10 12.6S14.8 11.4 17 8.5',
      'M10 12.8V15.4',
      'M5.7 11.4L4.2 13.8',
      'M14.3 11.4L15.8 13.8',
    ].map(d => ({d, color: pale, stroke: 1.5, index: 0})),
  }),
  icon_close_small: defineGlyph({
    size: 18,
    box: 20,
    parts: [
      {
        d: 'M10 4.2C6.2 4.2 3.2 6.6 1.4 10C3.2 13.4 6.2 15.8 10 15.8S16.8 13.4 18.6 10C16.8 6.6 13.8 4.2 10 4.2ZM10 5.7C12.9 5.7 15.3 7.4 16.9 10C15.3 12.6 12.9 14.3 10 14.3S4.7 12.6 3.1 10C4.7 7.4 7.1 5.7 10 5.7ZM10 7.3A2.7 2.7 0 1 0 10 12.7A2.7 2.7 0 1 0 10 7.3Z',
        color: pale,
      },
    ],
  }),
  levro_common_btn_checkbox_n: UnselectedIcon,
}

export type LIconName = keyof typeof lKitIcons

/** Icon by name. Renders nothing for an unknown name. */
export const LKitIcon = createIcon<LIconName>(lKitIcons)
