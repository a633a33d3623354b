import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLTheme} from './LProvider'

/** Container for picker wheels side by side, with a band behind their selected rows. */
export function WheelGroup({height, inset = 0, children}: {height: number; inset?: number; children?: ReactNode}) {
  const {c54a} = useLTheme()
  return (
    <View style={{height}}>
      <View style={[styles.band, {top: (height - BAND_HEIGHT) / 2, backgroundColor: c54a}]} />
      <View style={[styles.wheels, {paddingHorizontal: inset}]}>{children}</View>
    </View>
  )
}

const BAND_HEIGHT = 70

const styles = StyleSheet.create({
  band: {position: 'absolute', left: 0, right: 0, height: BAND_HEIGHT, borderRadius: 12.5},
  wheels: {flex: 1, flexDirection: 'row', alignItems: 'center'},
})
