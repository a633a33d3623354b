import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, chevronLeft, chevronRight, cross, disc, frame, line, ring, tick} from '@app/ui/shapes'

const glyph = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})
const DARK = '#2C2C2C'
const GRAY = '#C6C6C6'

// The exports are named after their icons: "icon_ribao_last" becomes `IconIconRibaoLast`.
export const IconIconRibaoLast = glyph({d: chevronLeft, color: DARK, stroke: 72})
export const IconIconRibaoNext = glyph({d: chevronRight, color: DARK, stroke: 72})
export const IconBtnInputOpen = glyph({d: `M64 512Q512 96 960 512Q512 928 64 512z${disc(140)}`, color: '#C6C6C8'})
export const IconBtnInputDel = glyph({
  d: `${disc(384)}M512 461L619 354L670 405L563 512L670 619L619 670L512 563L405 670L354 619L461 512L354 405L405 354z`,
  color: '#C6C6C8',
})
const closedEyeOutlines = [
  line([128, 440], [300, 580], [512, 620], [724, 580], [896, 440]),
  line([512, 620], [512, 740]),
  line([300, 580], [240, 690]),
  line([724, 580], [784, 690]),
]
export const IconBtnInputClose = glyph(...closedEyeOutlines.map(d => ({d, color: '#C7C7C9', stroke: 64})))
export const IconCommonIconPopupClose = glyph(...cross.map(d => ({d, color: DARK, stroke: 44})))
export const IconCommonLargeCheckboxNormal = glyph({d: ring(512, 61), color: '#D9D9D9'})
export const IconCommonLargeCheckboxSeleted = glyph(
  {d: disc(512), color: '#F18D00'},
  {d: tick, color: '#FFFFFF', stroke: 80},
)
export const IconCommonIconMore = glyph(
  {d: line([400, 256], [656, 512]), color: GRAY, stroke: 88},
  {d: line([656, 512], [400, 768]), color: GRAY, stroke: 88},
)
export const IconIconResultNormal = glyph({d: disc(512), color: '#13C69A'}, {d: tick, color: '#FFFFFF', stroke: 80})
export const IconIconResultAbnormal = glyph(
  {d: disc(512), color: '#F09E4C'},
  {d: bar(467, 240, 90, 360), color: '#FFFFFF'},
  {d: disc(54, 512, 730), color: '#FFFFFF'},
)
export const IconStepperMinus = glyph({d: bar(256, 472, 512, 80), color: '#333333'})
export const IconStepperPlus = glyph({
  d: 'M472 296a40 40 0 0 1 80 0V472H728a40 40 0 0 1 0 80H552V728a40 40 0 0 1-80 0V552H296a40 40 0 0 1 0-80H472z',
  color: '#333333',
})
export const IconCheckboxSquareSelected = glyph(
  {d: bar(0, 0, 1024, 1024, 114), color: '#00B26B'},
  {d: tick, color: '#FFFFFF', stroke: 90},
)
export const IconCheckboxSquareNormal = glyph({d: frame(0, 0, 1024, 1024, 114, 112), color: '#C2C2C2'})

export const IconCommonIconNextarrow = glyph({d: 'M320 64L768 512L320 960', color: GRAY, stroke: 120})
export const IconCommonIconSetting = glyph(
  {d: ring(300, 110), color: GRAY},
  ...[0, 45, 90, 135, 180, 225, 270, 315].map(createGearTooth),
)
/** Creates a short line from the ring of the gear outward. */
function createGearTooth(degrees: number): GlyphPart {
  const angle = (degrees * Math.PI) / 180
  const getPoint = (radius: number): [number, number] => [
    Math.round(512 + radius * Math.cos(angle)),
    Math.round(512 + radius * Math.sin(angle)),
  ]
  return {d: line(getPoint(300), getPoint(430)), color: GRAY, stroke: 110}
}
export const IconHeaderBack = glyph({d: 'M456 256L200 512L456 768', color: '#333333', stroke: 60})

// Payment icons
export const IconCommonCheckbox40N = glyph({d: ring(480, 50), color: '#C2C2C2'})
export const IconCommonCheckboxPlusS = glyph({d: disc(480), color: '#F18D00'}, {d: tick, color: '#FFFFFF', stroke: 80})
export const IconIconPayCopy = glyph(
  {d: frame(128, 256, 560, 640, 80, 64), color: GRAY},
  {d: 'M352 128H816a80 80 0 0 1 80 80V704', color: GRAY, stroke: 64},
  {d: bar(256, 464, 304, 56), color: GRAY},
  {d: bar(256, 624, 304, 56), color: GRAY},
)
export const IconSearch = glyph(
  {d: disc(512), color: '#F18D00'},
  {d: ring(210, 60, 470, 470), color: '#FFFFFF', opacity: 0.8},
  {d: line([630, 630], [760, 760]), color: '#FCE8CC', stroke: 70},
)

// Video icon
export const IconPlay = glyph({d: 'M320 192V832L848 512z', color: '#FFFFFF'})
