import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import type {ImageSourcePropType, ImageStyle, StyleProp, ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {kitPicture} from './kitPicture'
import {StateView} from './StateView'

export interface EmptyViewProps {
  height?: number
  /** A text, or an element that is drawn unchanged. */
  content?: ReactNode
  emptyImage?: ImageSourcePropType | undefined
  imageStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  /** Drawn after the message. */
  children?: ReactNode
}

/** Stands where a list is empty. */
export function EmptyView({
  height = 400,
  content,
  emptyImage = kitPicture('mobile_common_pic_cleandaily'),
  imageStyle,
  style,
  children,
}: EmptyViewProps) {
  const {colors} = usePluginTheme()
  return (
    <StateView
      picture={<Image source={emptyImage} size={150} style={[{marginTop: -20, tintColor: colors.c112}, imageStyle]} />}
      message={content}
      style={[{height}, style]}
    >
      {children}
    </StateView>
  )
}
