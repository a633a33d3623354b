import * as kit from '@app/services/ui/icons/glyphs'
import {createIcon, defineGlyph} from '@app/ui/glyph'
import {bar, disc} from '@app/ui/shapes'
import {imageQualityGlyphs, inspectionGlyphs} from './inspectionGlyphs'
import {sharedGlyphs} from './sharedGlyphs'

const warningGlyph = (color: string) =>
  defineGlyph({
    size: 18,
    parts: [
      {d: disc(512), color},
      {d: bar(467, 240, 90, 360), color: '#FFFFFF'},
      {d: disc(54, 512, 730), color: '#FFFFFF'},
    ],
  })

/** Icons that several services share, for inspections, lists and popups. */
export const BusinessUiIcon = createIcon({
  ...imageQualityGlyphs,
  ...inspectionGlyphs,
  ...sharedGlyphs,
  btn_input_del: kit.IconBtnInputDel,
  common_icon_more: kit.IconCommonIconMore,
  common_large_checkbox_normal: kit.IconCommonLargeCheckboxNormal,
  common_large_checkbox_seleted: kit.IconCommonLargeCheckboxSeleted,
  icon_result_normal1: kit.IconIconResultNormal,
  icon_result_unnormal: warningGlyph('#FF4F4F'),
  pic_abnormal: warningGlyph('#F18D00'),
  Icon_search: kit.IconSearch,
})
