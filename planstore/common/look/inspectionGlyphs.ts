import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, disc, frame, line, ring, tick} from '@app/ui/shapes'

const LIGHT = '#E6E6E6'
const PALE = '#EEEEEE'
const DARK = '#484848'
const SOFT = '#C1C1C1'
const MIDDLE = '#919191'

const glyph = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})
const dark = (d: string): GlyphPart => ({d, color: DARK})

/** Outline that stands for an image. `light` is a paler shape inside it. */
const imageOutline = dark(frame(154, 205, 716, 614, 128, 64))
const light = (color = LIGHT): GlyphPart => ({d: bar(330, 360, 500, 420, 100), color})
const plus = (x: number, y: number) => [dark(bar(x - 28, y - 100, 56, 200)), dark(bar(x - 100, y - 28, 200, 56))]
const dots = (x: number, color: string) => [372, 512, 652].map(y => ({d: disc(34, x, y), color}))
const ray = ([x, y]: readonly [number, number]): GlyphPart => ({
  d: line([512 + x * 330, 512 + y * 330], [512 + x * 420, 512 + y * 420]),
  color: DARK,
  stroke: 64,
})
const DIAGONAL = 0.71
const phone: GlyphPart[] = [{d: bar(420, 300, 280, 560, 60), color: LIGHT}, dark(frame(282, 128, 460, 768, 100, 64))]

/** Icons for the image quality and storage checks of an inspection. */
export const imageQualityGlyphs = {
  icon_cunchu: glyph(
    {d: bar(400, 420, 360, 420, 60), color: LIGHT},
    {d: 'M412 150H730a60 60 0 0 1 60 60V814a60 60 0 0 1-60 60H294a60 60 0 0 1-60-60V328z', color: DARK, stroke: 64},
    dark(bar(470, 240, 56, 130)),
    dark(bar(610, 240, 56, 130)),
  ),
  icon_zaodian: glyph(
    light(PALE),
    imageOutline,
    ...dots(572, SOFT),
    ...dots(452, MIDDLE),
    ...dots(692, MIDDLE),
    ...dots(332, DARK),
  ),
  icon_videosnowflake: glyph(light(PALE), imageOutline, ...plus(390, 620), ...plus(640, 400)),
  icon_brightness: glyph(
    {d: disc(150, 550, 550), color: LIGHT},
    dark(ring(240, 64)),
    ...(
      [
        [DIAGONAL, -DIAGONAL],
        [-DIAGONAL, DIAGONAL],
        [0, 1],
        [1, 0],
        [DIAGONAL, DIAGONAL],
        [-1, 0],
        [-DIAGONAL, -DIAGONAL],
        [0, -1],
      ] as const
    ).map(ray),
  ),
  icon_doudong: glyph(light(), imageOutline, {
    d: line([330, 560], [430, 430], [530, 600], [630, 430], [700, 560]),
    color: DARK,
    stroke: 56,
  }),
  icon_heibaitu: glyph(imageOutline, dark('M282 205H512V819H282a128 128 0 0 1-128-128V333a128 128 0 0 1 128-128z')),
  icon_videostripe: glyph(
    light(),
    imageOutline,
    dark(bar(450, 269, 130, 486, 10)),
    dark(bar(690, 269, 40, 486, 10)),
    dark(bar(300, 269, 80, 486, 10)),
  ),
  icon_videoblur: glyph(
    light(PALE),
    imageOutline,
    {d: disc(110, 632), color: SOFT},
    {d: disc(110, 512), color: MIDDLE},
    {d: disc(110, 392), color: DARK},
  ),
  icon_colordeviation: glyph(
    {d: bar(512, 240, 330, 544, 90), color: LIGHT},
    imageOutline,
    dark(bar(480, 205, 64, 614, 20)),
  ),
  icon_shipinhuamian: glyph(light(), imageOutline, {
    d: 'M440 400L630 512L440 624z',
    color: DARK,
    stroke: 56,
  }),
}

/** Icons for the other checks of an inspection. */
export const inspectionGlyphs = {
  icon_advice: glyph(...phone, dark(bar(432, 740, 160, 56))),
  icon_net: glyph(
    {d: 'M512 760L230 470Q512 250 794 470z', color: LIGHT},
    {d: 'M330 560Q512 420 694 560', color: DARK, stroke: 64},
    {d: 'M180 410Q512 150 844 410', color: DARK, stroke: 64},
    dark(disc(56, 512, 740)),
  ),
  icon_icon_pianyi: glyph(light(), imageOutline, {
    d: 'M350 512H680M580 412L680 512L580 612',
    color: DARK,
    stroke: 56,
  }),
  icon_icon_zhedang: glyph(light(), imageOutline, {d: line([270, 720], [754, 304]), color: DARK, stroke: 64}),
  icon_taian: glyph(
    {d: disc(220, 560, 560), color: LIGHT},
    {d: 'M760 640A290 290 0 1 1 470 230A230 230 0 0 0 760 640z', color: DARK, stroke: 64},
  ),
  icon_baojingxiaoxi: glyph(
    {d: disc(200, 560, 520), color: LIGHT},
    {d: 'M250 720H774L700 610V450A188 188 0 0 0 324 450V610z', color: DARK, stroke: 64},
    {d: line([450, 840], [574, 840]), color: DARK, stroke: 64},
  ),
  icon_liuliangzhuangtai: glyph(
    {d: bar(480, 420, 330, 400, 40), color: LIGHT},
    ...[
      [200, 640],
      [400, 500],
      [600, 360],
      [800, 220],
    ].map(([x = 0, y = 0]) => ({d: line([x, y], [x, 800]), color: DARK, stroke: 80})),
  ),
  icon_dianliangzhuangtai: glyph(
    {d: bar(200, 380, 460, 264, 40), color: LIGHT},
    {d: tick, color: DARK, stroke: 64},
    dark(frame(130, 310, 690, 404, 90, 64)),
    dark(bar(850, 430, 60, 164)),
  ),
  icon_gujianbanben: glyph(...phone, {d: 'M512 640V380M420 470L512 380L604 470', color: DARK, stroke: 56}),
}
