import {
  IconCommonCheckbox40N,
  IconCommonCheckboxPlusS,
  IconCommonIconNextarrow,
  IconIconPayCopy,
  IconSearch,
} from '@app/services/ui/icons/glyphs'
import {createIcon} from '@app/ui/glyph'

export {IconCommonCheckbox40N, IconCommonCheckboxPlusS, IconCommonIconNextarrow, IconIconPayCopy, IconSearch}

export const PaymentIcon = createIcon({
  common_checkbox_40_n: IconCommonCheckbox40N,
  common_checkbox_plus_s: IconCommonCheckboxPlusS,
  icon_pay_copy: IconIconPayCopy,
  Icon_search: IconSearch,
  Icon_Nextarrow: IconCommonIconNextarrow,
})
