import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import type {ImageSourcePropType, ImageStyle, StyleProp, ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {getKitImage} from './getKitImage'
import {StateView} from './StateView'

export interface EmptyViewProps {
  height?: number
  /** A string, or an element that is rendered as is. */
  content?: ReactNode
  emptyImage?: ImageSourcePropType | undefined
  imageStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  /** Rendered below the message. */
  children?: ReactNode
}

/** Placeholder for an empty list. */
export function EmptyView({
  height = 400,
  content,
  emptyImage = getKitImage('mobile_common_pic_cleandaily'),
  imageStyle,
  style,
  children,
}: EmptyViewProps) {
  const {colors} = usePluginTheme()
  return (
    <StateView
      image={<Image source={emptyImage} size={150} style={[{marginTop: -20, tintColor: colors.c112}, imageStyle]} />}
      message={content}
      style={[{height}, style]}
    >
      {children}
    </StateView>
  )
}
