import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {
  Image,
  ImageBackground,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type Insets,
  type StyleProp,
  StyleSheet,
} from 'react-native'
import type {Throttle, TouchableComponent} from './createTouchable'
import {named} from './named'
import {naturalSize} from './naturalSize'
import {reach} from './reach'
import {splitSpoken} from './splitSpoken'
import {Touchable} from './Touchable'

export interface PictureProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: ImageSourcePropType | undefined
  /** Width and height of the image. */
  size?: number | undefined
  /** Whether the image is dimmed and ignores taps. */
  disabled?: boolean | undefined
  onPress?: (() => void) | undefined
  hitSlop?: Insets | number | undefined
  throttle?: Throttle | undefined
  elementId?: string | undefined
  touchable?: TouchableComponent | undefined
  /** Image shown while `source` loads, or if it fails to load. */
  fallback?: ImageSourcePropType | undefined
  /**
   * Sets the height by the image's aspect ratio and the width in `style`. `once` measures the image when it is first
   * shown, `onChange` again for every other source.
   */
  autoHeight?: 'once' | 'onChange' | false | undefined
  /** Whether a source may be loaded. If not, the fallback is shown. */
  accept?: ((source: ImageSourcePropType) => boolean) | undefined
  style?: StyleProp<ImageStyle>
  /** Content on top of the image. */
  children?: ReactNode
}

export function Picture({
  source,
  size = 44,
  disabled,
  onPress,
  hitSlop,
  throttle,
  elementId,
  touchable: Press = Touchable,
  fallback,
  autoHeight = false,
  accept,
  style,
  children,
  onError,
  alt,
  ...rest
}: PictureProps) {
  const address = addressOf(source)
  const [failed, setFailed] = useState<unknown>()
  const [height, setHeight] = useState(0)
  const width = Number(StyleSheet.flatten(style)?.width)

  const measure = useEffectEvent(() => {
    if (source && width > 0) naturalSize(source, (w, h) => setHeight((width * h) / w))
  })
  const measured = autoHeight === 'onChange' ? `${address} ${width}` : autoHeight
  useEffect(() => {
    if (measured) measure()
  }, [measured])

  const usable = source !== undefined && failed !== address && (!accept || accept(source))
  const name = rest['aria-label'] ?? rest.accessibilityLabel ?? alt
  const {spoken, drawn: plain} = splitSpoken(rest)
  const picture = {
    ...(onPress ? plain : {...rest, ...(name !== undefined && named(name))}),
    source: usable ? source : fallback,
    defaultSource: fallback as ImageProps['defaultSource'],
    onError: (event: Parameters<NonNullable<ImageProps['onError']>>[0]) => {
      setFailed(address)
      onError?.(event)
    },
    style: [{width: size, height: size, opacity: disabled ? 0.4 : 1}, autoHeight !== false && {height}, style],
  }
  const drawn = children ? <ImageBackground {...picture}>{children}</ImageBackground> : <Image {...picture} />
  if (!onPress) return drawn
  return (
    <Press
      {...spoken}
      onPress={onPress}
      disabled={disabled}
      hitSlop={hitSlop ?? reach(picture.style)}
      throttle={throttle}
      elementId={elementId}
      aria-label={name}
    >
      {drawn}
    </Press>
  )
}

const addressOf = (source: ImageSourcePropType | undefined): unknown =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : source
