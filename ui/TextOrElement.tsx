import type {ComponentType} from 'react'
import {AppText, type AppTextProps} from './AppText'

interface TextOrElementProps extends AppTextProps {
  /** Text component that renders a string, such as that of a kit. */
  as?: ComponentType<AppTextProps>
}

/** Renders a string in the given style, and an element as it is. */
export function TextOrElement({as: Text = AppText, children, ...textProps}: TextOrElementProps) {
  if (typeof children !== 'string') return children
  return <Text {...textProps}>{children}</Text>
}
