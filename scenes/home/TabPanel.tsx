import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useAreaHeight} from './useAreaHeight'

interface TabPanelProps {
  /** Whether this list is the visible one. The hidden list is limited to the height of the screen. */
  autoHeight: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Container for one of the home screen's lists. */
export function TabPanel({autoHeight, style, children}: TabPanelProps) {
  const {colors} = usePluginTheme()
  const height = useAreaHeight()
  return (
    <View
      style={[
        styles.panel,
        {backgroundColor: colors.c43, minHeight: height},
        !autoHeight && {maxHeight: height},
        style,
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({panel: {paddingHorizontal: 10, overflow: 'hidden'}})
