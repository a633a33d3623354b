import {TextOrElement} from '@app/ui/TextOrElement'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLTheme} from './LProvider'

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
      <TextOrElement size={24} color={c40} style={{lineHeight}}>
        {mark}
      </TextOrElement>
    </View>
  )
}

const styles = StyleSheet.create({separator: {alignItems: 'center', justifyContent: 'center'}})
