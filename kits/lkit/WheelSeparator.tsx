import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLTheme} from './LProvider'
import {LText} from './LText'

/** Separator between two picker wheels, such as a colon or dash. */
export function WheelSeparator({
  mark,
  width = 15,
  lineHeight = 26,
}: {
  mark: ReactNode
  width?: number
  lineHeight?: number
}) {
  const {c40} = useLTheme()
  return (
    <View style={[styles.separator, {width}]}>
      {typeof mark === 'string' ? (
        <LText size={24} color={c40} style={{lineHeight}}>
          {mark}
        </LText>
      ) : (
        mark
      )}
    </View>
  )
}

const styles = StyleSheet.create({separator: {alignItems: 'center', justifyContent: 'center'}})
