import {Flex, Image, Text} from '@app/kits/scene/appKit'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {NextArrow} from './NextArrow'

export interface SettingRowProps {
  name: string
  icon?: RemoteImageSource | undefined
  elementId?: string | undefined
  /** Whether there is an arrow at the end, for rows that open another screen. */
  rightIcon?: boolean
  onPress?: (() => void) | undefined
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  /** Whether a value that doesn't fit beside the name moves below it. */
  wraps?: boolean
  /** Value of the setting, shown at the end. */
  children?: ReactNode
}

/** A card with a setting's name and value. */
export function SettingRow({
  name,
  icon,
  elementId,
  rightIcon = false,
  onPress,
  style,
  titleStyle,
  wraps = false,
  children,
}: SettingRowProps) {
  const {colors} = usePluginTheme()
  return (
    <Flex elementId={elementId} onPress={onPress} style={[styles.row, {backgroundColor: colors.c43}, style]}>
      {icon && <Image source={icon} size={35} />}
      <Flex wrap={wraps ? 'wrap' : 'nowrap'} style={styles.texts}>
        <Text numberOfLines={3} style={[styles.name, !wraps && styles.shrinking, titleStyle]}>
          {name}
        </Text>
        {children}
      </Flex>
      {rightIcon && <NextArrow />}
    </Flex>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 70, paddingVertical: 8, paddingHorizontal: 15, borderRadius: 15, gap: 10},
  texts: {flex: 1, columnGap: 10},
  name: {flexGrow: 1, maxWidth: '100%', fontWeight: 'bold'},
  shrinking: {flex: 1},
})
