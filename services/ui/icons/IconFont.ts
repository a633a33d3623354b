import {createIcon} from '@app/ui/glyph'
import * as glyphs from './glyphs'

/** Icons for screens of the service plug-ins, by name. */
export const IconFont = createIcon({
  common_large_checkbox_normal: glyphs.IconCommonLargeCheckboxNormal,
  common_large_checkbox_seleted: glyphs.IconCommonLargeCheckboxSeleted,
  common_icon_nextarrow: glyphs.IconCommonIconNextarrow,
  common_icon_setting: glyphs.IconCommonIconSetting,
})
