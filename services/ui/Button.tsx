import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SheetButton} from '@app/ui/SheetButton'
import type {TouchableProps} from '@app/ui/Touchable'
import {type ReactNode, use} from 'react'
import type {DimensionValue, StyleProp, TextStyle, ViewStyle} from 'react-native'
import {LabelLayoutContext} from './ButtonPair'
import {type ButtonSize, type ButtonType, getButtonLook} from './getButtonLook'
import {TouchableView} from './TouchableView'

export interface ButtonProps extends Omit<TouchableProps, 'style' | 'children' | 'disabled'> {
  type?: ButtonType
  size?: ButtonSize
  disabled?: boolean
  width?: DimensionValue
  style?: StyleProp<ViewStyle>
  customButtonTextStyle?: StyleProp<TextStyle>
  /**
   * A string becomes the label of the button. Other children are rendered as is, without the button's background and
   * colors.
   */
  children?: ReactNode
}

/** Button used throughout the service plug-ins. */
export function Button({
  type = 'primary',
  size = 'large',
  disabled = false,
  width = '100%',
  elementId = 'button_click_0116ad',
  style,
  customButtonTextStyle,
  onPress,
  children,
  ...rest
}: ButtonProps) {
  const {colors} = usePluginTheme()
  const onLabelLayout = use(LabelLayoutContext)
  const touchableProps = {
    testID: 'component-button',
    ...rest,
    elementId,
    disabled,
    // Always set, as a touchable without a handler is a plain view.
    onPress: () => onPress?.(),
  }
  if (typeof children !== 'string')
    return (
      <TouchableView {...touchableProps} style={{width}}>
        {children}
      </TouchableView>
    )
  return (
    <SheetButton
      activeOpacity={1}
      {...touchableProps}
      label={children}
      look={getButtonLook({type, size, disabled, colors})}
      width={width}
      style={style}
      textStyle={customButtonTextStyle}
      onLabelLayout={onLabelLayout}
    />
  )
}
