import {Divider, Flex, Image, Text} from '@app/kits/scene/appKit'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {CheckMark} from './CheckMark'

export interface Option<V> {
  title: string
  subTitle?: string | undefined
  icon?: RemoteImageSource | undefined
  value: V
}

export interface OptionRowProps<V> {
  item: Option<V>
  /** Whether the option is selected. If defined, the row is a radio button with a check mark. */
  checked?: boolean | undefined
  /** Whether the check mark comes before the image. */
  markFirst?: boolean
  boldTitle?: boolean
  /** Whether there is a divider below the row. */
  contentDivider?: boolean | undefined
  imgSize?: number
  elementId?: string | undefined
  /** Called when the user taps the row. Without it, the row is read-only. */
  onPress?: ((value: V) => void) | undefined
  style?: StyleProp<ViewStyle>
  subTitleEnd?: ReactNode
  /** Content at the end of the row. */
  children?: ReactNode
}

/** Row of a card, either an option to select or a link to another screen. */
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
        role={isChoice ? 'radio' : undefined}
        aria-checked={checked}
        throttle={!isChoice}
        elementId={elementId}
        onPress={onPress ? () => onPress(value) : undefined}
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
