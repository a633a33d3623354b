import type {ComponentType} from 'react'
import {type EdgeInsets, useSafeAreaInsets} from 'react-native-safe-area-context'

/** The component with the phone's safe-area insets as its `insets`. */
export function hocFunc<Props extends object>(Component: ComponentType<Props & {insets: EdgeInsets}>) {
  return function Inset(props: Props) {
    return <Component {...props} insets={useSafeAreaInsets()} />
  }
}
