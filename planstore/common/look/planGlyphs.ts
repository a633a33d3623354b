/*
 * Collects icons of the plan store in one table, whose keys are the names passed to `PlanIcon`. An
 * entry is drawn here, taken from the shared kit, or borrowed from the inspection glyphs under a
 * second name. Outlines are kept as path data without a color, so that several icons can reuse
 * them, and the helpers add color and stroke. `PlanIcon` spreads this table first, so an equal key
 * in one of its other tables would replace the entry here.
 */
import {edition} from '@app/runtime/edition/edition'
import * as kit from '@app/services/ui/icons/glyphs'
import {defineGlyph, type GlyphPart} from '@app/ui/glyph'
import {bar, chevronLeft, cross, disc, frame, minus, ring, tick} from '@app/ui/shapes'
import {imageQualityGlyphs, inspectionGlyphs} from './inspectionGlyphs'

/**
 * Read once, when the module loads, so these icons keep the theme color of that moment. The glyphs
 * in `checkboxGlyphs` pass functions for their store colors instead.
 */
const BRAND = edition.config.themeColor
/**
 * Darker than the constant of the same name in `inspectionGlyphs`, so borrowed icons differ
 * slightly in tone from those drawn here.
 */
const DARK = '#2C2C2C'
const GRAY = '#C6C6C6'
const GREEN = '#13C69A'
const WHITE = '#FFFFFF'

const glyph = (...parts: GlyphPart[]) => defineGlyph({size: 18, parts})
/**
 * Turns each outline into a part of its own, all in one color: `...calendar` gives four parts.
 */
const lineGlyph = (color: string, ...outlines: string[]) => glyph(...outlines.map(d => ({d, color, stroke: 64})))
/** Draws white lines on a colored circle. */
const discGlyph = (color: string, ...outlines: string[]) =>
  glyph({d: disc(512), color}, ...outlines.map(d => ({d, color: WHITE, stroke: 72})))

/**
 * The arrow in `setting_icon_cloudstorage1` and the triangle in `icon_historyyunluxiang` are
 * placed to fit this outline, with its base at 740, and have to move along with it.
 */
const cloud = 'M320 740A160 160 0 0 1 330 420A200 200 0 0 1 710 400A172 172 0 0 1 720 740z'
/**
 * Symmetrical about 512, with sides at 204 and 820. The check mark of the inspection icons, from
 * 370 to 660 across, fits inside.
 */
const shield = 'M512 150L820 260V500C820 700 680 820 512 880C344 820 204 700 204 500V260z'
/**
 * A box, the line below its head, and two short strokes that cross the upper edge at 220. As an
 * array, it has to be spread into `lineGlyph`.
 */
const calendar = ['M170 220H854V850H170z', 'M170 420H854', 'M350 140V280', 'M674 140V280']
/**
 * A page with three lines of text, the last of which ends early, at 540 instead of 654.
 */
const sheet = ['M230 130H794V894H230z', 'M370 340H654', 'M370 512H654', 'M370 684H540']
/**
 * The second path stays open, because its ends, at 470 and 554, lie on the right edge of the body
 * at 650.
 */
const camera = ['M130 300H650V724H130z', 'M650 470L880 350V674L650 554']
/**
 * The dot is a line of only 4 units, so its size comes almost entirely from the stroke, which is
 * 72 in `discGlyph`.
 */
const exclamation = ['M512 280V570', 'M512 720V724']
/**
 * Star with four points, 382 units from the center, and notches between them that are 98 units
 * away both across and down.
 */
const sparkle = 'M512 130L610 414L894 512L610 610L512 894L414 610L130 512L414 414z'

/** Icons that are only part of `PlanIcon`. */
export const planGlyphs = {
  Icon_Slide: lineGlyph(GRAY, 'M256 360H768', 'M256 512H768', 'M256 664H768'),
  // Validity period of a plan.
  common_icon_youxiaoqi_starter: lineGlyph('#4F5E67', ...calendar),
  common_icon_nextarrow: kit.IconCommonIconNextarrow,
  common_icon_benefitlook: glyph(
    {d: ring(460, 56), color: GRAY},
    {d: disc(46, 512, 310), color: GRAY},
    {d: bar(476, 420, 72, 320), color: GRAY},
    {d: bar(420, 690, 184, 56), color: GRAY},
  ),
  common_icon_setting: kit.IconCommonIconSetting,
  icon_payinformation: lineGlyph(DARK, ...sheet),
  // Number of recordings.
  data_icon_luxiangshuliang: lineGlyph(BRAND, ...camera),
  // Size of the recordings.
  data_icon_luxiangdaxiao: lineGlyph(BRAND, cloud),
  // Number of problems.
  data_icon_yichangshu: discGlyph(BRAND, ...exclamation),
  data_icon_tagged: lineGlyph(BRAND, 'M256 140H768V884L512 700L256 884z'),
  icon_videosnowflake_5656: imageQualityGlyphs.icon_videosnowflake,
  icon_doudong_5656: imageQualityGlyphs.icon_doudong,
  icon_brightness_5656: imageQualityGlyphs.icon_brightness,
  icon_colordeviation_5656: imageQualityGlyphs.icon_colordeviation,
  icon_heibaitu_5656: imageQualityGlyphs.icon_heibaitu,
  icon_cunchu_5656: imageQualityGlyphs.icon_cunchu,
  icon_videoblur_5656: imageQualityGlyphs.icon_videoblur,
  icon_videostripe_5656: imageQualityGlyphs.icon_videostripe,
  icon_zaodian_5656: imageQualityGlyphs.icon_zaodian,
  setting_icon_cloudstorage: lineGlyph(DARK, cloud),
  setting_icon_cloudstorage1: lineGlyph(BRAND, cloud, 'M512 680V500M430 570L512 490L594 570'),
  setting_icon_AI: lineGlyph(DARK, sparkle),
  setting_icon_AI1: lineGlyph(BRAND, sparkle),
  // Inspection.
  setting_icon_xunjian: lineGlyph(DARK, shield, 'M370 510L480 620L660 420'),
  setting_icon_xunjian1: lineGlyph(BRAND, shield, 'M370 510L480 620L660 420'),
  setting_icon_tip: glyph({
    d: `${ring(440, 60)}M376 430A136 136 0 1 1 560 556Q544 566 544 620H480Q480 530 524 504A72 72 0 1 0 440 430z${disc(40, 512, 700)}`,
    color: GRAY,
  }),
  xunjianbaogao_icon_normal_a: discGlyph(GREEN, tick),
  xunjianbaogao_icon_normal: kit.IconIconResultNormal,
  xunjianbaogao_icon_abnormal_a: discGlyph('#FF4F4F', ...exclamation),
  xunjianbaogao_icon_abnormal: kit.IconIconResultAbnormal,
  // Earlier inspection reports.
  xunjian_icon_historicalreport: lineGlyph(DARK, ...sheet),
  // Feedback sent.
  icon_fankuichenggong: discGlyph(GREEN, tick),
  xunjian_btn_close: kit.IconBtnInputClose,
  xunjian_btn_open: kit.IconBtnInputOpen,
  xunjian_btn_del: kit.IconBtnInputDel,
  // More AI features to come.
  icon_more_aishangxian: lineGlyph(BRAND, sparkle),
  // Date of an inspection.
  icon_xunjianriqi: lineGlyph(DARK, ...calendar),
  // Show details.
  icon_buy_chakanmingxi: lineGlyph(GRAY, 'M256 400L512 656L768 400'),
  // Hide details.
  icon_buy_chakanmingxi2: lineGlyph(GRAY, 'M256 624L512 368L768 624'),
  // Problem in a daily report.
  icon_ribao_yichang: discGlyph('#FF4F4F', ...exclamation),
  left: lineGlyph(DARK, chevronLeft),
  // Video image.
  shipinhuamian: imageQualityGlyphs.icon_shipinhuamian,
  benefits_basic: glyph({d: 'M200 520L430 750L840 290', color: BRAND, stroke: 100}),
  benefits_basic2: glyph(...cross.map(d => ({d, color: GRAY, stroke: 90}))),
  // Status of the camera.
  icon_devicezhuangtai: lineGlyph(DARK, 'M290 130H734V894H290z', 'M450 760H574'),
  icon_wifi: inspectionGlyphs.icon_net,
  // Minus.
  icon_jian: glyph({d: disc(480), color: '#F6F6F6'}, {d: minus, color: DARK, stroke: 80}),
  // Plus.
  icon_jia: glyph(
    {d: disc(480), color: '#F6F6F6'},
    {d: minus, color: DARK, stroke: 80},
    {d: 'M512 240V784', color: DARK, stroke: 80},
  ),
  // Earlier cloud recordings.
  icon_historyyunluxiang: lineGlyph(DARK, cloud, 'M470 500V650L600 575z'),
  icon_more: kit.IconCommonIconMore,
  icon_search: kit.IconSearch,
  // Number of cameras.
  icon_sbsl: glyph({d: frame(140, 230, 744, 470, 100, 72), color: DARK}, {d: bar(300, 780, 424, 72), color: DARK}),
  icon_ai: lineGlyph(DARK, sparkle, 'M840 140V300M760 220H920'),
}
