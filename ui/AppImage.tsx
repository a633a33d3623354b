import {type ReactNode, useState} from 'react'
import {
  Image,
  ImageBackground,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type Insets,
  type StyleProp,
} from 'react-native'
import {getHitSlop} from './getHitSlop'
import {getImageAddress} from './getImageAddress'
import {getLabelProps} from './getLabelProps'
import {splitAccessibilityProps} from './splitAccessibilityProps'
import {type Throttle, Touchable} from './Touchable'

export interface AppImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: ImageSourcePropType | undefined
  /** Width and height of the image. */
  size?: number | undefined
  /** Whether the image is dimmed and ignores taps. */
  disabled?: boolean | undefined
  onPress?: (() => void) | undefined
  hitSlop?: Insets | number | undefined
  throttle?: Throttle | undefined
  elementId?: string | undefined
  /** Image shown while `source` loads, or if it fails to load. */
  fallback?: ImageSourcePropType | undefined
  /** Returns whether a source may be loaded. If not, the fallback is shown. */
  accept?: ((source: ImageSourcePropType) => boolean) | undefined
  style?: StyleProp<ImageStyle>
  /** Content on top of the image. */
  children?: ReactNode
}

export function AppImage({
  source,
  size = 44,
  disabled,
  onPress,
  hitSlop,
  throttle,
  elementId,
  fallback,
  accept,
  style,
  children,
  onError,
  alt,
  ...rest
}: AppImageProps) {
  const address = getImageAddress(source)
  const [failed, setFailed] = useState<unknown>()
  const usable = source !== undefined && failed !== address && (!accept || accept(source))
  const name = rest['aria-label'] ?? rest.accessibilityLabel ?? alt
  const {spoken: accessibilityProps, drawn: plain} = splitAccessibilityProps(rest)
  const imageProps = {
    ...(onPress ? plain : {...rest, ...(name !== undefined && getLabelProps(name))}),
    source: usable ? source : fallback,
    defaultSource: fallback as ImageProps['defaultSource'],
    onError: (event: Parameters<NonNullable<ImageProps['onError']>>[0]) => {
      setFailed(address)
      onError?.(event)
    },
    style: [{width: size, height: size, opacity: disabled ? 0.4 : 1}, style],
  }
  const drawn = children ? <ImageBackground {...imageProps}>{children}</ImageBackground> : <Image {...imageProps} />
  if (!onPress) return drawn
  return (
    <Touchable
      {...accessibilityProps}
      onPress={onPress}
      disabled={disabled}
      hitSlop={hitSlop ?? getHitSlop(imageProps.style)}
      throttle={throttle}
      elementId={elementId}
      aria-label={name}
    >
      {drawn}
    </Touchable>
  )
}
