import {Divider, Flex, Image, Text} from '@app/kits/scene/appKit'
import type {PictureSource} from '@app/runtime/remotePictures'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {CheckMark} from './CheckMark'

export interface Option<V> {
  title: string
  subTitle?: string | undefined
  icon?: PictureSource | undefined
  value: V
}

export interface OptionRowProps<V> {
  item: Option<V>
  /** Makes it one of several choices: a mark at the end shows whether it is the chosen one. */
  checked?: boolean | undefined
  /** The mark stands before the picture. */
  markFirst?: boolean
  boldTitle?: boolean
  /** A line under it. */
  contentDivider?: boolean | undefined
  imgSize?: number
  elementId?: string | undefined
  /** Without it the row only shows. */
  onPress?: ((value: V) => void) | undefined
  style?: StyleProp<ViewStyle>
  /** Follows the subtitle. */
  subTitleEnd?: ReactNode
  /** At the end of the row. */
  children?: ReactNode
}

/** A row of a card: something to choose, or something that leads on. */
export function OptionRow<V>({
  item: {title, subTitle, icon, value},
  checked,
  markFirst = false,
  boldTitle = false,
  contentDivider = false,
  imgSize = 35,
  elementId,
  onPress,
  style,
  subTitleEnd,
  children,
}: OptionRowProps<V>) {
  const {colors} = usePluginTheme()
  const isChoice = checked !== undefined
  return (
    <>
      <Flex
        {...(isChoice && {role: 'radio', 'aria-checked': checked, throttle: false})}
        elementId={elementId}
        onPress={onPress && (() => onPress(value))}
        style={[styles.row, style]}
      >
        {isChoice && markFirst && <CheckMark checked={checked} />}
        {icon && <Image source={icon} size={imgSize} />}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={boldTitle && styles.bold}>
            {title}
          </Text>
          {subTitle ? (
            <Flex style={styles.subTitle}>
              <Text size={13} color={colors.c41} style={styles.shrinks}>
                {subTitle}
              </Text>
              {subTitleEnd}
            </Flex>
          ) : null}
        </View>
        {isChoice && !markFirst && <CheckMark checked={checked} />}
        {children}
      </Flex>
      {contentDivider && <Divider style={styles.divider} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 70, paddingVertical: 10, paddingHorizontal: 15, gap: 12},
  texts: {flex: 1},
  bold: {fontWeight: 'bold'},
  subTitle: {marginTop: 3, gap: 4},
  shrinks: {flexShrink: 1},
  divider: {marginHorizontal: 15},
})
