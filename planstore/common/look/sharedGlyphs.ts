import {edition} from '@app/runtime/edition/edition'
import * as kit from '@app/services/ui/icons/glyphs'
import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, chevronLeft, chevronRight, cross, disc, line, ring} from '@app/ui/shapes'

const ORANGE = '#F18D00'
const GRAY = '#C6C6C6'
const WHITE = '#FFFFFF'

const glyph = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})

const thumbUpGlyph = glyph(
  {d: 'M400 460L540 170C640 170 650 250 630 400H840L780 830H400z', color: WHITE, stroke: 64},
  {d: bar(170, 440, 130, 410, 30), color: WHITE},
)
const thumbDownGlyph = glyph(
  {d: 'M624 564L484 854C384 854 374 774 394 624H184L244 194H624z', color: ORANGE, stroke: 64},
  {d: bar(724, 174, 130, 410, 30), color: ORANGE},
)

/** Icons that are part of both `PlanIcon` and `BusinessUiIcon`. */
export const sharedGlyphs = {
  common_icon_popup_close: kit.IconCommonIconPopupClose,
  common_icon_remainingdays_starter: glyph(
    {d: ring(420, 72), color: '#4F5E67'},
    {d: 'M512 280V532L660 620', color: '#4F5E67', stroke: 72},
  ),
  common_checkbox_40_n: kit.IconCommonCheckbox40N,
  common_checkbox_plus_s: kit.IconCommonCheckboxPlusS,
  icon_pay_copy: kit.IconIconPayCopy,
  xunjianbaogao_icon_qiehuan_r: glyph({d: chevronRight, color: GRAY, stroke: 80}),
  xunjianbaogao_icon_qiehuan_l: glyph({d: chevronLeft, color: GRAY, stroke: 80}),
  icon_yijiejue: thumbUpGlyph,
  icon_weijiejue: thumbDownGlyph,
  icon_shared: glyph(
    {d: disc(460), color: edition.config.themeColor},
    {d: `${disc(90, 400, 420)}M230 700Q250 540 400 540T570 700z`, color: WHITE},
    {d: line([620, 400], [780, 400], [720, 340]), color: WHITE, stroke: 50},
  ),
  icon_popup_close: glyph({d: ring(500, 44), color: WHITE}, ...cross.map(d => ({d, color: WHITE, stroke: 56}))),
}
