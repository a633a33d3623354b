import type {ComponentType} from 'react'
import {type EdgeInsets, useSafeAreaInsets} from 'react-native-safe-area-context'

/** Higher-order component that passes the safe area insets as `insets`. */
export function hocFunc<Props extends object>(Component: ComponentType<Props & {insets: EdgeInsets}>) {
  return function Inset(props: Props) {
    return <Component {...props} insets={useSafeAreaInsets()} />
  }
}
