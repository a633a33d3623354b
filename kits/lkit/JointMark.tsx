import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLTheme} from './LProvider'
import {LText} from './LText'

/** Separator between two picker wheels: text, or an element that is rendered as is. */
export function JointMark({mark, width = 15, lineHeight = 26}: {mark: ReactNode; width?: number; lineHeight?: number}) {
  const {c40} = useLTheme()
  return (
    <View style={[styles.joint, {width}]}>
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

const styles = StyleSheet.create({joint: {alignItems: 'center', justifyContent: 'center'}})
