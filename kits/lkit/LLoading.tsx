import {Spinner, type SpinnerProps} from '@app/ui/Spinner'
import {SpinnerBox} from '@app/ui/SpinnerBox'
import {StyleSheet, View} from 'react-native'
import {useLTheme} from './LProvider'

export interface LLoadingProps {
  visible?: boolean
  /** Height left uncovered at the top of the screen, for example for a header. */
  offsetTop?: number
  color?: string
}

function Loading({visible = true, offsetTop = 0, color}: LLoadingProps) {
  const {themeColor, c10} = useLTheme()
  if (!visible) return null
  return (
    <View style={[styles.layer, {top: offsetTop}]}>
      <SpinnerBox color={color ?? themeColor ?? c10} />
    </View>
  )
}

/** Overlay with a spinner. `LLoading.Spin` is the spinner alone. */
export const LLoading = Object.assign(Loading, {Spin: (props: SpinnerProps) => <Spinner {...props} />})

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1999,
  },
})
