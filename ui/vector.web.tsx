import {createElement, type ReactNode} from 'react'
import {type GestureResponderEvent, StyleSheet, type ViewStyle} from 'react-native'
import type {PathProps, SvgProps} from 'react-native-svg'

export type {PathProps, SvgProps}

type ElementProps = Record<string, unknown> & {children?: ReactNode}

// Creates the web version of a `react-native-svg` component, which renders a plain SVG element.
const element = (name: string) => (props: ElementProps) => createElement(name, props)

export const G = element('g')
export const Path = element('path')
export const Circle = element('circle')
export const Ellipse = element('ellipse')
export const Rect = element('rect')
export const Line = element('line')
export const Defs = element('defs')
export const Stop = element('stop')
export const LinearGradient = element('linearGradient')
export const RadialGradient = element('radialGradient')
/** Default font of react-native-web. SVG text uses it, too, so that it is as wide as regular text. */
const font = '-apple-system,BlinkMacSystemFont,"Segoe UI",Roboto,Helvetica,Arial,sans-serif'
export const VectorText = (props: ElementProps) => createElement('text', {fontFamily: font, ...props})

export default function Svg({style, onPress, accessibilityLabel, testID, children, ...rest}: SvgProps) {
  const {transform, ...flat} = StyleSheet.flatten<ViewStyle>(style) ?? {}
  const supportedProps = Object.fromEntries(
    Object.entries(rest).filter(([name]) =>
      /^(viewBox|width|height|opacity|fill|stroke|preserve|role|id|aria)/.test(name),
    ),
  )
  return createElement(
    'svg',
    {
      'aria-hidden': accessibilityLabel || onPress ? undefined : true,
      'aria-label': accessibilityLabel,
      'data-testid': testID,
      ...supportedProps,
      onClick: onPress && ((event: unknown) => onPress(event as GestureResponderEvent)),
      // Without `relative`, the SVG would be painted below all views, even those before it.
      style: {position: 'relative', flexShrink: 0, ...flat, transform: toCssTransform(transform)},
    },
    children,
  )
}

function toCssTransform(transform: ViewStyle['transform']): string | undefined {
  if (!Array.isArray(transform)) return transform as string | undefined
  return transform
    .flatMap(step => Object.entries(step))
    .map(([name, value]) => {
      const unit = typeof value === 'number' && name.startsWith('translate') ? 'px' : ''
      return `${name}(${value}${unit})`
    })
    .join(' ')
}
