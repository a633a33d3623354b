import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useListMinHeight} from './useListMinHeight'

interface TabPanelProps {
  /** A hidden list is clipped, so that the screen doesn't scroll past the visible one. */
  isVisible: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Container for one of the home screen's lists. */
export function TabPanel({isVisible, style, children}: TabPanelProps) {
  const {colors} = usePluginTheme()
  const height = useListMinHeight()
  return (
    <View
      style={[styles.panel, {backgroundColor: colors.c43, minHeight: height}, !isVisible && {maxHeight: height}, style]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({panel: {paddingHorizontal: 10, overflow: 'hidden'}})
