import {createIcon} from '@app/ui/glyph'
import * as glyphs from './glyphs'

/** Icons of the kit's controls, by the names that screens use. */
export const KitIcon = createIcon({
  icon_ribao_last: glyphs.IconIconRibaoLast,
  icon_ribao_next: glyphs.IconIconRibaoNext,
  btn_input_open: glyphs.IconBtnInputOpen,
  btn_input_del: glyphs.IconBtnInputDel,
  btn_input_close: glyphs.IconBtnInputClose,
  common_icon_popup_close: glyphs.IconCommonIconPopupClose,
  common_large_checkbox_normal: glyphs.IconCommonLargeCheckboxNormal,
  common_large_checkbox_seleted: glyphs.IconCommonLargeCheckboxSeleted,
  common_icon_more: glyphs.IconCommonIconMore,
  icon_result_normal: glyphs.IconIconResultNormal,
  icon_result_abnormal: glyphs.IconIconResultAbnormal,
  stepper_minus: glyphs.IconStepperMinus,
  stepper_plus: glyphs.IconStepperPlus,
  checkbox_square_selected: glyphs.IconCheckboxSquareSelected,
  checkbox_square_normal: glyphs.IconCheckboxSquareNormal,
})
