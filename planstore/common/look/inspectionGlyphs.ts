/*
 * Builds the icons for the checks of an inspection from simple shapes on a grid of 1024 units,
 * centered at (512, 512). Small helpers make filled or stroked parts, and `glyph` joins them.
 * Later parts are painted over earlier ones, so light areas stand before dark outlines. The
 * finished glyphs go into two tables: `PlanIcon` merges the first one, and `planGlyphs` takes
 * entries from both.
 */
import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, disc, frame, line, ring, tick} from '@app/ui/shapes'

/**
 * `PALE` is lighter than `LIGHT`, in spite of the names.
 */
const LIGHT = '#E6E6E6'
const PALE = '#EEEEEE'
const DARK = '#484848'
const SOFT = '#C1C1C1'
const MIDDLE = '#919191'

const glyph = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})
const dark = (d: string): GlyphPart => ({d, color: DARK})
/**
 * The default stroke of 64 matches the thickness of the image outline, so that lines and frames
 * look equally heavy.
 */
const darkLine = (d: string, stroke = 64): GlyphPart => ({d, color: DARK, stroke})

/**
 * Spans 154 to 870 across and 205 to 819 down. Other glyphs repeat these edges as plain numbers
 * and have to change with them.
 */
const imageOutline = dark(frame(154, 205, 716, 614, 128, 64))
/** Shape inside the outline of an image. */
const imageArea = (color: string): GlyphPart => ({d: bar(330, 360, 500, 420, 100), color})

const storageGlyph = glyph(
  {d: bar(400, 420, 360, 420, 60), color: LIGHT},
  darkLine('M412 150H730a60 60 0 0 1 60 60V814a60 60 0 0 1-60 60H294a60 60 0 0 1-60-60V328z'),
  dark(bar(470, 240, 56, 130)),
  dark(bar(610, 240, 56, 130)),
)

/**
 * Three dots, 140 apart. The result is an array, so callers spread it into `glyph`.
 */
const dotColumn = (x: number, color: string) => [372, 512, 652].map(y => ({d: disc(34, x, y), color}))
const noiseGlyph = glyph(
  imageArea(PALE),
  imageOutline,
  ...dotColumn(572, SOFT),
  ...dotColumn(452, MIDDLE),
  ...dotColumn(692, MIDDLE),
  ...dotColumn(332, DARK),
)

/**
 * Two crossing bars, 200 long and 56 thick, with (`x`, `y`) in the middle.
 */
const plus = (x: number, y: number) => [dark(bar(x - 28, y - 100, 56, 200)), dark(bar(x - 100, y - 28, 200, 56))]
const snowGlyph = glyph(imageArea(PALE), imageOutline, ...plus(390, 620), ...plus(640, 400))

/** Ray of a sun, in the direction of the point (`x`, `y`) at a distance of 1 from its center. */
const ray = (x: number, y: number) => darkLine(line([512 + x * 330, 512 + y * 330], [512 + x * 420, 512 + y * 420]))
/**
 * Rounded cosine of 45°, which puts a diagonal ray at the same distance from the center as a
 * straight one.
 */
const DIAGONAL = 0.71
/**
 * `ray(1, 0)` runs from (842, 512) to (932, 512), outside the ring with its radius of 240. A
 * positive `y` points down.
 */
const brightnessGlyph = glyph(
  {d: disc(150, 550, 550), color: LIGHT},
  dark(ring(240, 64)),
  ray(DIAGONAL, -DIAGONAL),
  ray(-DIAGONAL, DIAGONAL),
  ray(0, 1),
  ray(1, 0),
  ray(DIAGONAL, DIAGONAL),
  ray(-1, 0),
  ray(-DIAGONAL, -DIAGONAL),
  ray(0, -1),
)

const shakingGlyph = glyph(
  imageArea(LIGHT),
  imageOutline,
  darkLine(line([330, 560], [430, 430], [530, 600], [630, 430], [700, 560]), 56),
)
/**
 * The path fills the left half of `imageOutline`: the same edges at 154, 205 and 819 and the same
 * corner radius of 128, but cut off at 512.
 */
const blackAndWhiteGlyph = glyph(
  imageOutline,
  dark('M282 205H512V819H282a128 128 0 0 1-128-128V333a128 128 0 0 1 128-128z'),
)
/**
 * The stripes run from 269 to 755, which is the outline's height less its thickness of 64 at both
 * ends.
 */
const stripesGlyph = glyph(
  imageArea(LIGHT),
  imageOutline,
  dark(bar(450, 269, 130, 486, 10)),
  dark(bar(690, 269, 40, 486, 10)),
  dark(bar(300, 269, 80, 486, 10)),
)
/**
 * The discs are 120 apart with a radius of 110, so they overlap. The darkest, on the left, comes
 * last and stays whole.
 */
const blurGlyph = glyph(
  imageArea(PALE),
  imageOutline,
  {d: disc(110, 632), color: SOFT},
  {d: disc(110, 512), color: MIDDLE},
  {d: disc(110, 392), color: DARK},
)
const colorDeviationGlyph = glyph(
  {d: bar(512, 240, 330, 544, 90), color: LIGHT},
  imageOutline,
  dark(bar(480, 205, 64, 614, 20)),
)
const videoGlyph = glyph(imageArea(LIGHT), imageOutline, darkLine('M440 400L630 512L440 624z', 56))

/** Icons for the image quality and storage checks of an inspection. */
export const imageQualityGlyphs = {
  icon_cunchu: storageGlyph,
  icon_zaodian: noiseGlyph,
  icon_videosnowflake: snowGlyph,
  icon_brightness: brightnessGlyph,
  icon_doudong: shakingGlyph,
  icon_heibaitu: blackAndWhiteGlyph,
  icon_videostripe: stripesGlyph,
  icon_videoblur: blurGlyph,
  icon_colordeviation: colorDeviationGlyph,
  icon_shipinhuamian: videoGlyph,
}

const phone = [{d: bar(420, 300, 280, 560, 60), color: LIGHT}, dark(frame(282, 128, 460, 768, 100, 64))]
const adviceGlyph = glyph(...phone, dark(bar(432, 740, 160, 56)))
const firmwareGlyph = glyph(...phone, darkLine('M512 640V380M420 470L512 380L604 470', 56))

const networkGlyph = glyph(
  {d: 'M512 760L230 470Q512 250 794 470z', color: LIGHT},
  darkLine('M330 560Q512 420 694 560'),
  darkLine('M180 410Q512 150 844 410'),
  dark(disc(56, 512, 740)),
)
const shiftedViewGlyph = glyph(imageArea(LIGHT), imageOutline, darkLine('M350 512H680M580 412L680 512L580 612', 56))
const blockedViewGlyph = glyph(imageArea(LIGHT), imageOutline, darkLine(line([270, 720], [754, 304])))
const tooDarkGlyph = glyph(
  {d: disc(220, 560, 560), color: LIGHT},
  darkLine('M760 640A290 290 0 1 1 470 230A230 230 0 0 0 760 640z'),
)
const alertsGlyph = glyph(
  {d: disc(200, 560, 520), color: LIGHT},
  darkLine('M250 720H774L700 610V450A188 188 0 0 0 324 450V610z'),
  darkLine(line([450, 840], [574, 840])),
)
/**
 * The bars share their foot at 800, so a smaller `top` makes a taller bar: 160 units for 640, 580
 * for 220.
 */
const signalBar = (x: number, top: number) => darkLine(line([x, top], [x, 800]), 80)
const mobileDataGlyph = glyph(
  {d: bar(480, 420, 330, 400, 40), color: LIGHT},
  signalBar(200, 640),
  signalBar(400, 500),
  signalBar(600, 360),
  signalBar(800, 220),
)
const batteryGlyph = glyph(
  {d: bar(200, 380, 460, 264, 40), color: LIGHT},
  darkLine(tick),
  dark(frame(130, 310, 690, 404, 90, 64)),
  dark(bar(850, 430, 60, 164)),
)

/** Icons for the other checks of an inspection. */
export const inspectionGlyphs = {
  icon_advice: adviceGlyph,
  icon_net: networkGlyph,
  icon_icon_pianyi: shiftedViewGlyph,
  icon_icon_zhedang: blockedViewGlyph,
  icon_taian: tooDarkGlyph,
  icon_baojingxiaoxi: alertsGlyph,
  icon_liuliangzhuangtai: mobileDataGlyph,
  icon_dianliangzhuangtai: batteryGlyph,
  icon_gujianbanben: firmwareGlyph,
}
