import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {ReactNode} from 'react'
import type {ImageStyle, StyleProp, TextStyle, ViewStyle} from 'react-native'

export interface LActionSheetOption<Value = unknown> {
  label: string
  value: Value
  /** Analytics element ID of the option's row. */
  elementId?: string | undefined
  /** Image URL or element, shown only in the card layout. */
  icon?: ReactNode
}

export interface LActionSheetStyles {
  container?: StyleProp<ViewStyle>
  main?: StyleProp<ViewStyle>
  imageBox?: StyleProp<ViewStyle>
  titleText?: StyleProp<TextStyle>
  optionBox?: StyleProp<ViewStyle>
  itemBox?: StyleProp<ViewStyle>
  selectIcon?: StyleProp<ViewStyle>
  itemText?: StyleProp<TextStyle>
  btnBox?: StyleProp<ViewStyle>
  btnText?: StyleProp<TextStyle>
  optionImgBox?: StyleProp<ViewStyle>
  imgItemBox?: StyleProp<ViewStyle>
  imgBox?: StyleProp<ViewStyle>
  itemImg?: StyleProp<ImageStyle>
  imgItemText?: StyleProp<TextStyle>
  checkIcon?: StyleProp<ViewStyle>
  btnImgBox?: StyleProp<ViewStyle>
  btnImgWrap?: StyleProp<ViewStyle>
  btnImgText?: StyleProp<TextStyle>
}

/** Props of both layouts of the options. */
export interface ActionSheetOptionsProps<Value> {
  options: readonly LActionSheetOption<Value>[]
  selectedValue: Value
  onSelect(value: Value): void
  btnText: string
  btnId: string | undefined
  onBtnPress(): void
  /** Colors of the sheet, passed as a prop because an overlay is rendered outside the `LProvider` of its screen. */
  colors: ColorTokens
  styles: LActionSheetStyles
}
